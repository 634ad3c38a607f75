/*
 * Carries the calls of the web half to the native app and the answers back. Loaded as it stands, on the oldest phones.
 *
 * A call arrives at the native app as JSON text, through the channel named "residentsApp":
 *   Android  an object of that name with `postMessage(text)`; WebViewCompat.addWebMessageListener injects one
 *            and lets only the origins speak that you allow. The oldest web views take an object of that name
            from addJavascriptInterface, its method open to script
 *   iOS      a WKScriptMessageHandler of that name
 *
 *   { "id": 7, "service": "Data", "action": "readDataFromCache", "args": ["book_search_history"] }
 *
 * The native app speaks by evaluating script in the web view. Write every value as JSON, never by joining texts:
 *   cordova.answer(7, true, "[]")           the call succeeded; false: it failed. The value is a text as a rule
 *   cordova.answer(7, true, "S280", true)   the same, and further answers to this call will follow
 *   cordova.backButton()                    the phone's back key was pressed
 *   excJSAction("updateRequestArgs", {...}) who uses the app; no screen shows before this
 */
;(function () {
  var handlers = window.webkit && window.webkit.messageHandlers
  var channel = (handlers && handlers.residentsApp) || window.residentsApp
  // A plain browser has no channel, and a native app may bring a bridge of its own.
  if (!channel || (window.cordova && window.cordova.exec)) return

  var lastId = 0
  var waiting = {}

  window.cordova = {
    exec: function (success, fail, service, action, args) {
      var id = ++lastId
      if (success || fail) waiting[id] = { success: success, fail: fail }
      channel.postMessage(JSON.stringify({ id: id, service: service, action: action, args: args }))
    },

    answer: function (id, succeeded, value, moreWillFollow) {
      var call = waiting[id]
      if (!call) return
      if (!moreWillFollow) delete waiting[id]
      var callback = succeeded ? call.success : call.fail
      if (callback) callback(value)
    },

    backButton: function () {
      document.dispatchEvent(new Event('backbutton'))
    },
  }

  document.dispatchEvent(new Event('deviceready'))
})()
