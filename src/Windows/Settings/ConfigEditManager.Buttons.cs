using System.Collections;
using Config.Window;
using static InputController;
using static StringTable.TableData;
using static StringTable;

namespace Config;

// Actions behind the buttons of the settings, such as choosing a key.
public partial class ConfigEditManager
{
    // Pause in seconds before a key is read, so that the click that opened the question does not count as the new key.
    const double Pause = 0.2;

    IEnumerator PadEditTask(PadInput.ActionType action, int index) =>
        PadInput.GetAssign(action, index) is not null ? PadEditTask_Detail(action, index) : PadEditTask_Edit(action);

    IEnumerator PadEditTask_Detail(PadInput.ActionType action, int index)
    {
        var key = PadInput.GetAssign(action, index);
        ConfigDialog? dialog = null;
        dialog = ConfigDialog.Create(null, setting!.GetPadDetailPage(() => dialog?.Close(), action, index), GetStringTable(TableData.CloseUI1));
        yield return dialog;
        setting.padEditPage.ValueUpdate();
        yield return null;
        // A player who has removed a key most likely wants to add another one. The button at its place may now show a key of the other device.
        // The player may also have gone to another page already.
        if (PadInput.GetAssign(action, index) != key && CanvasManager.instance.eventSystem.Selected?.Parent?.GetAllBelow<Button>(withInactive: false) is [.., var last])
            CanvasManager.instance.LeadTo(last);
    }

    IEnumerator PadEditTask_Edit(PadInput.ActionType action)
    {
        var dialog = OkDialog.Create(null, GetStringTable(PadConfigUI21), GetStringTable(PadConfigUI22, PadInput.GetActionName(action)) + "\n",
            GetStringTable(TableData.CancelUI1));
        // Any key is an answer here, also the confirm key. So the dialog's button must not look as if that key would press it.
        var canvases = CanvasManager.instance;
        var byKeys = canvases.isButtonMode;
        canvases.ignoreButtonMode = true;
        InputSource? pressed = null;
        try
        {
            yield return new RealSeconds(Pause);
            var detector = new InputDetector();
            while (dialog.Exists() && (pressed = detector.UpdateAndDetectInput()) is null)
                yield return null;
        }
        finally
        {
            canvases.ignoreButtonMode = false;
            canvases.isButtonMode = byKeys;
        }
        // The key for "back" cancels the choice of a new key, as in all windows. With a gamepad it may also be the default key of the
        // action, and is accepted then.
        if (pressed is not null && action != PadInput.ActionType.Cancel && PadInput.GetButtonDown(PadInput.ActionType.Cancel) && !PadInput.IsDefault(action, pressed))
            pressed = null;
        if (dialog.Exists())
            dialog.Close();
        yield return new RealSeconds(Pause);
        if (pressed is not null)
        {
            // Some keys do one thing in menus and another outside, so a key for several actions is allowed.
            string[] others = [.. PadInput.GetActions(pressed).Where(other => other != action).Select(PadInput.GetActionName)];
            PadInput.AddAssign(action, pressed);
            setting!.padEditPage.ValueUpdate();
            if (others.Length > 0)
                yield return OkDialog.Create(null, PadInput.GetActionName(action), string.Format(KeyDoesMore, Enumerate(others)));
        }
        yield return null;
    }

    IEnumerator PadDefaultTask()
    {
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(PadConfigUI38), GetStringTable(PadConfigUI39));
        if (isYes)
        {
            PadInput.SetDefaultWithSave();
            setting!.padEditPage.ValueUpdate();
        }
    }

    IEnumerator Initialize(Action? destAction, bool fromTitle)
    {
        this.destAction = destAction;
        this.fromTitle = fromTitle;
        setting = new(fromTitle);
        yield return CommonUtilBase.WhileConnecting(setting.Load());
        setting.onClickClearCache.Add(OnClickClearCache);
        setting.onClickDefault.Add(OnClickDefault);
        setting.onClickPadDefault.Add(OnClickPadReset);
        setting.onClickPadEdit.Add(OnClickPadEdit);
        setting.onClickVoice.Add(changed => VoiceChangeWindowController.Create(windowMain!.frameWindowNavigation).onCloseWindowEvent.Add(changed));
        helpBookElement = GlobalResources.instance.helpBookData.Find(UiWindowNameEnum.OptionSelectWindow);
        CreateWindow();
    }

    IEnumerator HelpbookTask()
    {
        if (helpBookElement is not null)
            yield return HelpContentExec.Create(null, helpBookElement);
    }

    IEnumerator DefaultTask()
    {
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(OptionMenuUI9), GetStringTable(OptionMenuUI10)).ForGood();
        if (isYes)
            yield return CommonUtilBase.WhileConnecting(setting!.Default());
    }

    IEnumerator CacheClearTask()
    {
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(OptionGraphicSettingUI25));
        if (isYes)
            yield return CommonUtil.AppQuitAfterCacheDelete();
    }
}
