using System.Collections;

public partial class NetManager
{
    public const float fadeTime = 0.7f;
    const double DeclinePause = 0.35;

    bool isLeavingToTitle;

    /// <summary>Position at which the player's own character waits while no map is loaded.</summary>
    internal static readonly Vector3 ParkingPlace = new(0, 0, 32);

    public IEnumerator FadeOutTask()
    {
        FadeView.instance.SetColor(Color.Black);
        return FadeView.instance.FadeOutTask(fadeTime);
    }

    /// <summary>Removes the character from its map. This also works without a connection to the server.</summary>
    public IEnumerator LogoutInternal()
    {
        SceneManager.invalidGamePlay = true;
        DestroyReturnHomeDialog();
        var fade = StartTask(FadeOutTask());
        SceneManager.soundManager.BgmFadeOut(fadeTime);
        m_seatNo = 0;
        isLogined = false;
        channelFieldNo = 0;
        isMapStackHomeReturnReqesting = false;
        if (FriendManager.m_inst is { } friends && friends.GuildChangeMasterForceNoAnswer())
            yield return new RealSeconds(DeclinePause);
        SendPacket(new MobfieldOutRequest());
        CloseSocket();
        last_connect_port = 0;
        yield return fade;
        // Closes the windows before the character's data is cleared, because closing windows may still store values in that data.
        UIManager.inst.AllUIDelete();
        yield return null;

        SpecifiedSecondDamageAnnulStop();
        ClearAsycnOrderProcess();
        SceneManager.Reset();
        PlayerController.inst.TakePetNo = 0;
        CharacterLeft.Raise();
        CommonUtilBase.DeleteConnectDialog();
        UIManager.MainUIVisible = false;
        CreateLoadingWindow(false);
        progress_max = 1;
        progress_current = 0;
        yield return CommonUtil.CheckMorvikSettingTask();
        progress_current = progress_max;
        DestroyLoadingWindow();
        InitProgressIndex();

        var isTutorialDone = false;
        if (!isLeavingToTitle)
            yield return CommonApi.TutorialClearCheck(isDone => isTutorialDone = isDone);
        yield return Scenes.Load(isTutorialDone ? SceneChange.CharaSelect : SceneChange.Title);
        SetCharacterPosition(ParkingPlace, true);
        PlayerController.inst.playerCamera.Enabled = false;
        Array.Clear(reloginLastTimes);
        // Resets the state of a reconnection that was given up, so that it does not affect the next login.
        reloginState = ReloginState.Observe;
    }
}
