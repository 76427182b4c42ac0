using System.Collections;
using Config.Window;
using static InputController;
using static StringTable;
using static StringTable.TableData;

namespace Config;

// What the player presses to do something.
public sealed partial class ConfigEditManager
{
    // The press that opened the question must not be its answer.
    const double Pause = 0.2;

    IEnumerator PadEditTask(PadInput.ActionType action, int index)
    {
        isBusy = true;
        yield return PadInput.GetAssign(action, index) is not null ? PadEditTask_Detail(action, index) : PadEditTask_Edit(action);
        isBusy = false;
    }

    IEnumerator PadEditTask_Detail(PadInput.ActionType action, int index)
    {
        ConfigDialog? dialog = null;
        dialog = ConfigDialog.Create(null, setting!.GetPadDetailPage(() => dialog?.Close(), action, index), GetStringTable(TableData.CloseUI1));
        yield return dialog;
        setting.padEditPage.ValueUpdate();
        yield return null;
    }

    IEnumerator PadEditTask_Edit(PadInput.ActionType action)
    {
        var dialog = OkDialog.Create(null, GetStringTable(PadConfigUI21), GetStringTable(PadConfigUI22, PadInput.GetActionName(action)) + "\n",
            GetStringTable(TableData.CancelUI1));
        yield return new RealSeconds(Pause);
        var detector = new InputDetector();
        InputSource? pressed = null;
        while (dialog.Exists() && (pressed = detector.UpdateAndDetectInput()) is null)
            yield return null;
        if (dialog.Exists())
            dialog.Close();
        yield return new RealSeconds(Pause);
        if (pressed is not null)
        {
            PadInput.AddAssign(action, pressed);
            setting!.padEditPage.ValueUpdate();
        }
        yield return null;
    }

    IEnumerator PadDefaultTask()
    {
        isBusy = true;
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(PadConfigUI38), GetStringTable(PadConfigUI39));
        if (isYes)
        {
            PadInput.SetDefaultWithSave();
            setting!.padEditPage.ValueUpdate();
        }
        isBusy = false;
    }
}
