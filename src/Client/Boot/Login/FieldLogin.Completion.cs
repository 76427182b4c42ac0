using System.Collections;
using Morvik.Context.PlayerPrefsService;

// Last steps of the login: prepares the loaded map, so that the player can start.
partial class FieldLogin
{
    static FieldElement field => SceneManager.inst.currentField!;

    IEnumerator Complete()
    {
        var fetches = StartFetches();
        yield return EnterWorld();
        foreach (var fetch in fetches)
            yield return Answer(fetch);
        player.LifeBarUpdate(true, true);
        yield return RunRoom();
        yield return AddFieldExtras();
        if (criticalText is not null)
            yield return ShowCriticalText();
        if (!isOver)
            yield return BeginPlay();
    }

    List<TaskHandle> StartFetches()
    {
        var game = GameSystem.inst;
        var fetches = new List<TaskHandle> { game.siegeFortDatas.Update(character.alli_no) };
        if (asked.isTitleLogin || !game.officialPvRankingDatas.isCurrent)
            fetches.Add(net.StartTask(game.officialPvRankingDatas.Update()));
        if ((asked.isTitleLogin || game.friendDatas.isOutdated) && game.friendDatas.Update(forceUpdate: true) is { } friends)
            fetches.Add(friends);
        if (asked.isTitleLogin || !game.blackListDatas.IsAlreadyGet)
            fetches.Add(net.StartTask(game.blackListDatas.GetBlackListInfo()));
        if (!VoiceSoundManager.isAlreadyGet)
            fetches.Add(VoiceSoundManager.SettingReleaseVoiceList());
        if (asked.isTitleLogin)
            fetches.Add(net.StartTask(game.tutorialFlowManager.LoadFinishedLessons()));
        fetches.Add(net.StartTask(net.SettingShortCut(character.inPlayerNo)));
        return fetches;
    }

    IEnumerator EnterWorld()
    {
        if (asked.info is { } info)
        {
            player.playerStatus.charaNo = info.PlayerNo;
            SceneManager.inst.charaUniqueConfig.Load();
        }
        VoiceSoundManager.AllUnLoad();
        CommonApi.AccountEmotionListRequestPacket(GameSystem.inst.emoReleaseDatas.SetReleaseList);
        SoundManager.instance.StartTask(VoiceSoundManager.DownloadResourcePackCoroutine(player.VoiceID));
        net.LoadHomeFieldNo(() =>
        {
            MenuIconExec.CheckCreateHomeReturnIcon();
            MenuIconExec.CheckCreateQuestAcceptIcon(field);
        });
        MenuIconExec.CheckCreateChatRoomIcon();
        if (ChatRoom.ChatRoomManager.Instance is { } chatRooms)
            yield return Answer(chatRooms.CheckAcceptRoom());

        UIManager.inst.mainUI?.LoadCharacterIcon();
        if (player.playerStatus.hp < 1)
        {
            player.Kill(isDowned: true);
            net.StartReturnHomePointDialog();
        }
        else
            player.SetStandbyAnimation();
        net.isLogined = true;
        CommonApi.CharSpecialBonusInfoStart(player.SetLoginBornusBuf);
    }

    IEnumerator AddFieldExtras()
    {
        foreach (var portal in entry.portalInfoS ?? [])
        {
            if (GameSystem.inst.dungeonController is { hasFloors: true })
                SceneManager.portalManager.AddNewChallengePortal(portal.field_no, 0, portal.pos);
            else
                SceneManager.portalManager.AddNewPortal(portal.portal_id, portal.field_no, 0, portal.pos,
                    portal.player_pos == Vector3.Zero ? null : portal.player_pos);
        }
        if (entry.ExistLumoTeam)
        {
            yield return LumoEventMenuManager.CreateLumoEventMenu();
            player.LifeBarUpdate(true, true);
            ShortCutManager.m_inst?.ShortCutChange(0);
            ShortCutManager.m_inst?.SetNormalMode();
        }
        if (!entry.isEnableHomeReturnIcon)
            MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.HomeReturn);
        if (asked.isTitleLogin)
            PartyManager.inst?.GetPartyInfoExec();
        UIManager.inst.mainUI?.UpdateShowCombatPotential(CharacterConfig.combatPotentialShow);
        if (CharacterConfig.isShowLevelUpIcon)
            MenuIconExec.AddIcon(MenuIconDatas.IconKind.LevelUp);
        net.asyncProcessOrderQueue.Enqueue(SceneManager.fieldObjectManager.ResetFieldObjects(net.channelFieldNo));
        net.last_connect_port = net.hostAndPort.port;
        SceneManager.noticeSaleExec.CheckNoticeSale(field);
        yield return PickupEventListExec.Prepare();
        ShopNews.CheckFreeGachaRemaining();
        if (net.channelFieldNo < FieldElement.FirstPrivateNo || GameSystem.inst.dungeonController is null)
            net.lastEnteredInfo.ResetLastState();
    }

    IEnumerator BeginPlay()
    {
        CommonUtilBase.ResetConnectDialog();
        UIManager.inst.mainUI?.CheckMenuButtonEnable();
        UIManager.inst.mainUI?.UpdateSetting(SceneManager.inst.mainUIConfig);
        if (!GameSystem.inst.isInTutorial)
            GameSystem.inst.loginBonusReceive.StartLoginBonusRequest(asked.isTitleLogin);
        var end = Clock.Now + NoticeSaleExec.Patience;
        yield return new Until(() => !SceneManager.noticeSaleExec.isExecNow || Clock.Now > end);
        var constants = GlobalResources.instance.constData;
        if (constants.enablePenaltyNpc)
            yield return Answer(SceneManager.inst.UpdatePenaltyItemInfo());
        if (constants.enableChatTranslate)
            net.SendPacket(new TranslateSaveUseLanguageRequestPacket(StringTable.uiLanguageType));

        Device.Main.GiveBackMemory(isSeen: false);
        net.InitProgressIndex();
        net.FadeLoadingWindow();
        FadeView.instance.FadeIn(NetManager.fadeTime);
        yield return SetUpFirstJob();
        var now = SceneManager.serverTimeManager.EmulationTime;
        yield return ReviewReminder.CheckReviewTask(canShow =>
        {
            if (canShow)
                ReviewReminder.ShowReviewPage(now);
        }, net.channelFieldNo, now);
        ShowFieldName();
        LetPlay();
        yield return TellRest();
    }

    void LetPlay()
    {
        PopupMessageExec.CreatePopupMessage(field, SceneManager.serverTimeManager.EmulationTime);
        GuildManager.m_inst?.GuildApplyCheck();
        GuildManager.m_inst?.GetGuildPermmision();
        NetManager.moveSendInterval = PvController.isLeagueMode ? GameConstants.MOVE_SEND_INTERVAL_LEAGUE : GameConstants.MOVE_SEND_INTERVAL;
        CommonApi.SetObjRecieveRadius(SceneManager.fieldPlayerManager.GetDrawDist());
        net.SendAutoState((int)player.autoGuideController.RunningType);
        SceneManager.invalidGamePlay = false;
        net.SpecifiedSecondDamageAnnul(SceneManager.inst.invincibleFieldInTime, false);
        ShowRestrictions();
        net.isLoginProgress = false;
        net.arriving = null;
        if (player.isDead)
            net.SendMove(player.Transform.Position, player.Transform.WorldAngles);
    }

    IEnumerator TellRest()
    {
        var mayStay = true;
        yield return Answer(net.SiegeFortRoomCheck(answer => mayStay = answer));
        if (!mayStay)
            yield break;
        if (isBackInOriginWorld)
            yield return net.ReturnOriginServerMsg(mapNo);
        if (asked.hasMissedRoom)
            InformTextWindow.ShowText(StringTable.RoomWentOn);
        foreach (var portal in NetManager.deletePortalId)
            SceneManager.portalManager.RemoveFromPortalId(portal);
        NetManager.deletePortalId.Clear();
        net.b_login_task_working = false;
        net.instRoomAuthorityPlayerNo = 0;
        if (net.lastChatHistoryNo != 0)
            yield return CommonApi.GetRecentChatLog(_ => { }, net.lastChatHistoryNo);
        GameSystem.inst.chatDatas.ChatHistoryUpdate();
        yield return net.FirstLoginLog(ApplicationConfig.FirstLaunchState.Finish);
        GameSystem.inst.tutorialFlowManager.RestoreTutorial();
        GameSystem.inst.tutorialFlowManager.NotifyFieldIn();
        UIManager.chatActive = !SceneManager.inst.isCurrentTutorialMap;
        net.SendPacket(new GetMaintenanceTimePacket());
        if (PickupEventListExec.IsCreateField())
            PickupEventListExec.Create();
        var chat = GameSystem.inst.chatDatas;
        if (chat.allLogDatas.Length == 0)
        {
            var welcome = GameSystem.inst.questData.questInfoList.Exists(quest => quest.isClear)
                ? StringTable.GetStringTable(StringTable.TableData.OptionChatSettingUI38) : StringTable.WelcomeNewcomer;
            chat.AddTextMessage(StringTable.uiLanguageType, Chat.SystemName, welcome, ChatType.ANNOUNCE, 0, false, 0);
        }
        yield return GameSystem.inst.tutorialFlowManager.FirstLoginMessage();
        CharacterConfig.HasBeenTo(field.field_no, true);
        if (SceneManager.inst.hasDeliveryPenaltyItem)
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.PenaltyDeliveryUI8));
        yield return ArrivalSteps.Run(asked.isTitleLogin);
    }
}
