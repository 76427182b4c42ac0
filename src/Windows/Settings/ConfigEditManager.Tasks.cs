using System.Collections;
using GELM;
using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigEditManager
{
    IEnumerator Initialize(Action? destAction, bool fromTitle)
    {
        isBusy = true;
        (this.destAction, this.fromTitle) = (destAction, fromTitle);
        setting = new(fromTitle);
        yield return CommonUtilBase.WhileConnecting(setting.Load());
        setting.onClickClearCache.Add(OnClickClearCache);
        setting.onClickDefault.Add(OnClickDefault);
        setting.onClickPadDefault.Add(OnClickPadReset);
        setting.onClickPadEdit.Add(OnClickPadEdit);
        setting.onClickVoice.Add(changed => VoiceChangeWindowController.Create(windowMain!.frameWindowNavigation).onCloseWindowEvent.Add(changed));
        helpBookElement = GlobalResources.instance.helpBookData.Find(UiWindowNameEnum.OptionSelectWindow);
        CreateWindow();
        isBusy = false;
    }

    IEnumerator HelpbookTask()
    {
        if (helpBookElement is null)
            yield break;
        isBusy = true;
        yield return HelpContentExec.Create(null, helpBookElement);
        isBusy = false;
    }

    IEnumerator DefaultTask()
    {
        isBusy = true;
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(OptionMenuUI9), GetStringTable(OptionMenuUI10));
        if (isYes)
            yield return CommonUtilBase.WhileConnecting(setting!.Default());
        isBusy = false;
    }

    IEnumerator CacheClearTask()
    {
        isBusy = true;
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(OptionGraphicSettingUI25));
        if (isYes)
            yield return CommonUtil.AppQuitAfterCacheDelete();
        else
            isBusy = false;
    }
}
