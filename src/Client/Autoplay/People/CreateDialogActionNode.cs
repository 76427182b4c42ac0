/*
 * Asks the player through a dialog and turns the answer into the node's condition result. OnStart
 * launches Ask as a task, which waits for a quiet screen, opens the dialog and sets isFinish only
 * once the dialog is over. The answer arrives through a callback that writes conditionResult, and
 * OnFinally stops the task.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Shows the player a question or a message. The answer decides how the graph continues.</summary>
public sealed class CreateDialogActionNode : ResultForkBaseActionNode
{
    public enum DialogTypeEnum { YesNo, OKOnly }

    public DialogTypeEnum DialogType;

    /// <summary>Keys of the dialog's texts in the string table.</summary>
    public string DialogTitleTextId = "", DialogMessageTextId = "", DialogYesTextId = "YesNoUI1", DialogNoTextId = "YesNoUI2";
    public DialogBase.BackgroundType DialogBackgroundType = DialogBase.BackgroundType.Invisible;

    TaskHandle? _question;

    public override void OnStart()
    {
        base.OnStart();
        _question = AutoGuideStatus.Current!.Controller.StartTask(Ask());
    }

    public override void OnFinally() => _question?.Stop();

    IEnumerator Ask()
    {
        yield return new Until(() => AutoGuideUtils.isMainScreenQuiet && !AutoGuideUtils.isSelectingButtons);
        var title = Text(DialogTitleTextId);
        var message = Text(DialogMessageTextId);
        var yes = Text(DialogYesTextId);
        // OKOnly passes the yes text alone, so DialogNoTextId is looked up only for YesNo.
        DialogBase dialog = DialogType == DialogTypeEnum.OKOnly
            ? OkDialog.Create(answer => conditionResult = answer, title, message, yes, DialogBackgroundType)
            : YesNoDialog.Create(answer => conditionResult = answer, title, message, yes, Text(DialogNoTextId), DialogBackgroundType);
        try
        {
            yield return dialog;
        }
        finally
        {
            // Also runs if the enumerator is disposed during the wait; the check covers a dialog
            // that is already gone by then.
            if (dialog.Exists())
                dialog.Object.Destroy();
        }
        isFinish = true;
    }

    static string Text(string key) => key.Length == 0 ? "" : StringTable.GetStringTable(key);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CreateDialog", () => new CreateDialogActionNode());
}
