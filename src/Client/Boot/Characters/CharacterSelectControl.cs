using System.Collections;
using static StringTable;
using static StringTable.TableData;

/// <summary>Controls the scene in which the player chooses a character.</summary>
public sealed partial class CharacterSelectControl : TaskControl
{
    CharacterSelectWindow window = null!;
    HelpBookElement? charaSelectHelpBookElement;
    ChrListResponsePacket.LoginCharacterInfo selectCharaInfo;

    static CharacterListDatas Characters => GameSystem.inst.charaListDatas;

    public static CharacterSelectControl Create()
    {
        var control = new SceneObject(nameof(CharacterSelectControl)).Add<CharacterSelectControl>();
        control.Prepare(control.Exec);
        return control;
    }

    IEnumerator Exec()
    {
        charaSelectHelpBookElement = GlobalResources.instance.helpBookData.Find(UiWindowNameEnum.CharaSelectMenu);
        FadeView.instance.SetColor(Color.Black);
        FadeView.instance.Show();
        var net = NetManager.inst;
        net.CreateLoadingWindow(false);
        net.progress_max = 1;
        net.progress_current = 0;
        yield return CommonUtil.CheckMorvikSettingTask();
        SoundManager.instance.PlayTitleBgm();
        if (ServerInfo.currentServerInfo!.serverGroupNo != NetManager.originServerGroupNo)
            CommonApi.OverWriteCurrentServerInfo(NetManager.originServerGroupNo);

        yield return GetCharaInfo();
        net.InitProgressIndex();
        if (!Characters.initialized)
        {
            net.DestroyLoadingWindowNow();
            yield return SceneChange.BackToTitle();
            yield break;
        }
        CreateWindow();
        yield return FirstSelectBar();
        net.FadeLoadingWindow();
        yield return FadeView.instance.FadeInTask(1);
    }

    IEnumerator GetCharaInfo()
    {
        yield return NetManager.inst.StartAuth();
        yield return UpdateDeleteInfo();
        yield return SceneManager.serverTimeManager.UpdateSeverTimeChace();
        yield return Characters.UpdateCharaInfo();
        NetManager.inst.EndAuth();
    }

    /// <summary>Requests the characters and shows them. If the server does not answer, the player returns to the title screen.</summary>
    IEnumerator UpdateCharaInfo()
    {
        yield return GetCharaInfo();
        if (Characters.initialized)
            SetCharaList();
        else
            yield return SceneChange.BackToTitle();
    }

    void CreateWindow()
    {
        window = UIUtil.CreatePanelUI<CharacterSelectWindow>("GELM/CharacterSelect/CharacterSelectWindow", CanvasManager.Layer.SceneUI);
        var net = NetManager.inst;
        window.SetBanInfo(net.banLv, net.isBanAccountMove, net.banLostHour, net.banTradeLostHour, net.banStartTime, net.dispBanLv, net.isInspection);
        SetCharaList();
        window.onClickBack.Add(() => StartTask(BackToTitleTask));
        window.onClickHelp.Add(OnClickHelp);
        window.onClickBar.Add(OnCharaSelect);
        window.onClickCreate.Add(() => StartTask(CharaCreateTask));
        window.onClickUnlockSlot.Add(() => StartTask(UnlockSlotTask));
        window.onClickDelete.Add(() => StartForSelected(CharaDeleteTask));
        window.onClickOk.Add(() => StartForSelected(LoginTask));
        window.SetHelpButtonActive(charaSelectHelpBookElement is not null);
    }

    void SetCharaList()
    {
        var list = Characters.charaListRes!;
        window.SetCharaList(list, list.inChrMax < GlobalResources.instance.constData.characterFrameMaxCount);
    }

    void StartForSelected(Func<IEnumerator> task)
    {
        if (selectCharaInfo.inCharaNo > 0)
            StartTask(task);
    }

    IEnumerator FirstSelectBar()
    {
        var no = Characters.newCharacterNo > 0 ? Characters.newCharacterNo : Characters.charaListRes!.inLastLoginCharacterNo;
        Characters.newCharacterNo = 0;
        var wanted = Characters.FindCharaInfo(no);
        return wanted.inCharaNo > 0 ? CharaSelectTask(wanted, withScroll: true) : SelectFirst();
    }

    IEnumerator SelectFirst() => CharaSelectTask(Characters.charaListRes!.inCharaInfo!.FirstOrDefault(), withScroll: true);

    void OnCharaSelect(ChrListResponsePacket.LoginCharacterInfo info)
    {
        if (info.inCharaNo != selectCharaInfo.inCharaNo)
            StartTask(() => CharaSelectTask(info, withScroll: false));
    }

    IEnumerator CharaSelectTask(ChrListResponsePacket.LoginCharacterInfo info, bool withScroll)
    {
        selectCharaInfo = info;
        window.SetSelect(info.inCharaNo, withScroll);
        var looks = info.inCharaNo > 0 ? Characters.FindAvatarInfo(info.inCharaNo) : null;
        if (looks is not null && GlobalResources.instance.constData.enableCharaIntegrityCheck)
            RepairLooks(looks);
        var preview = window.SetPreview(looks);
        // While a character loads, players can already choose the next one.
        if (withScroll)
            yield return preview;
    }

    IEnumerator BackToTitleTask()
    {
        var isLeaving = false;
        yield return YesNoDialog.Create(isYes => isLeaving = isYes, GetStringTable(CharacterSelectUI13));
        if (isLeaving)
            yield return SceneChange.To(SceneChange.Title);
    }

    void OnClickHelp()
    {
        var background = UIUtil.CreateUI("GELM/FrameWindow/InvisibleBackground", window);
        HelpContentExec.Create(_ => background.Destroy(), charaSelectHelpBookElement!);
    }
}
