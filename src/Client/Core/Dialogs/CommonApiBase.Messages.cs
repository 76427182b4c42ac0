/*
 * Offers message and yes-no dialogs in two forms. The Start methods run a coroutine themselves and
 * return its handle, while the Task methods return a wait that the caller's own coroutine must
 * yield. Short overloads fill in an empty title or no action and pass on to the longest one of
 * their form. The longest Start method wraps the longest Task method, so dialogs are created in
 * one place for each kind.
 */
using System.Collections;

// Opens dialogs. Each coroutine ends when its dialog has closed, so that the caller can wait for the answer.
public partial class CommonApiBase
{
    public static TaskHandle MessageBoxStart(string message) => MessageBoxStart(null, "", message);
    public static TaskHandle MessageBoxStart(string title, string message) => MessageBoxStart(null, title, message);
    public static TaskHandle MessageBoxStart(Action? action, string message) => MessageBoxStart(action, "", message);

    /// <summary>
    /// The dialog is passed as a function, so that StartDialog decides when it is created.
    /// </summary>
    public static TaskHandle MessageBoxStart(Action? action, string title, string message, string? okLabel = null) =>
        StartDialog(() => MessageBoxTask(action, title, message, okLabel));

    public static IWait MessageBoxTask(string message) => MessageBoxTask(null, "", message);
    public static IWait MessageBoxTask(string title, string message) => MessageBoxTask(null, title, message);
    public static IWait MessageBoxTask(Action? action, string message) => MessageBoxTask(action, "", message);

    /// <summary>
    /// The dialog's callback has a parameter that the action does not take, so a lambda drops it. A
    /// missing action stays null, because a lambda around it would fail when called.
    /// </summary>
    public static IWait MessageBoxTask(Action? action, string title, string message, string? okLabel = null) =>
        OkDialog.Create(action is null ? null : _ => action(), title, message, Label(okLabel, StringTable.OkUI1, "OK"),
            DialogBase.BackgroundType.Invisible, CanvasManager.Layer.Alert);

    public static TaskHandle YesNoDialogStart(string message) => YesNoDialogStart(null, "", message);
    public static TaskHandle YesNoDialogStart(string title, string message) => YesNoDialogStart(null, title, message);
    public static TaskHandle YesNoDialogStart(Action<bool>? action, string message) => YesNoDialogStart(action, "", message);

    public static TaskHandle YesNoDialogStart(Action<bool>? action, string title, string message, string? yesLabel = null, string? noLabel = null) =>
        StartDialog(() => YesNoDialogTask(action, title, message, yesLabel, noLabel));

    public static IWait YesNoDialogTask(string message) => YesNoDialogTask(null, "", message);
    public static IWait YesNoDialogTask(string title, string message) => YesNoDialogTask(null, title, message);
    public static IWait YesNoDialogTask(Action<bool>? action, string message) => YesNoDialogTask(action, "", message);

    public static IWait YesNoDialogTask(Action<bool>? action, string title, string message, string? yesLabel = null, string? noLabel = null) =>
        YesNoDialog.Create(action, title, message, Label(yesLabel, StringTable.YesNoUI1, "Yes"), Label(noLabel, StringTable.YesNoUI2, "No"),
            DialogBase.BackgroundType.Invisible, CanvasManager.Layer.Alert);

    // Waits until the dialog has closed. Errors during start-up are shown before the game system exists, so another object runs the
    // coroutine then.
    static TaskHandle StartDialog(Func<IWait> open)
    {
        // Wait is called once for each runner, so that the second one gets a fresh coroutine if
        // StartCoroutine returns null.
        return StartCoroutine(Wait()) ?? CoroutineManager.Shared.StartTask(Wait());

        IEnumerator Wait()
        {
            // The dialog is created in the first step of the coroutine. An iterator that is never
            // advanced therefore opens nothing.
            yield return open();
        }
    }

    /// <summary>
    /// Takes the first text that is not empty: the caller's, the string table's, then the fixed
    /// English one. With no okLabel and an empty OkUI1, the button says "OK".
    /// </summary>
    static string Label(string? given, string known, string last) =>
        !string.IsNullOrEmpty(given) ? given : known.Length > 0 ? known : last;
}
