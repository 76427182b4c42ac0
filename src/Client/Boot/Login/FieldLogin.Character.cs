using System.Collections;
using Morvik.Context;
using Morvik.Context.PlayerPrefsService;
using MyRoomEdit;

// Loads the data and the appearance of the character.
partial class FieldLogin
{
    bool isLevelMaxChanged, isBodyChanged;

    IEnumerator PrepareEntry()
    {
        player.seatId = entry.inSeatNumber;
        net.m_seatNo = entry.inSeatNumber;
        if (ZovPushService.pushDeviceToken is { Length: > 0 } device)
            CommonApi.SetupPushNotificatinos(null, device, (short)SceneManager.inst.notifyConfig.userPushNotify);
        // Renews the login token for web pages. The login does not wait for this.
        net.StartTask(Services.shopWebApiService.CheckOpenBrowser(_ => { }, GameConstants.WebAPIHttpHost));
        player.InitPassibInfo();
        player.InitBufInfo();
        player.InitServerStatus();
        player.InitFinalStatus();
        net.channelNo = entry.in_world_channel ?? net.channelNo;
        if (!MyRoomEditManager.GetInstance().IsMyRoom(entry.inFieldNumber))
            MyRoomEditManager.GetInstance().Clear();
        if (net.isDumpSubbag)
            yield return CommonApi.AllDumpInSubbagItem();
        net.isDumpSubbag = false;
        yield return fadeOut;
    }

    IEnumerator ReadCharacter()
    {
        yield return Answer(net.ExchangePacketWithTrap<ChrInfoResponsePacket>(reply => character = reply,
            new ChrInfoRequestPacket(entry.inSeatNumber), reply => reply.inSeatNumber == entry.inSeatNumber), () => character is not null);
        isLevelMaxChanged = player.IsLevelMax != character.isLevelMaxBonus;
        player.IsLevelMax = character.isLevelMaxBonus;
        player.prevIsLevelMax = character.isLevelMaxBonus;
        player.useEquipSetNo = character.lastNormalEquipSetNo is not 0 and var worn ? worn : CharacterConfig.useEquipSetNo;
        player.useAvatarSetNo = character.lastAvatarEquipSetNo is not 0 and var costume ? costume : CharacterConfig.useAvatarSetNo;
        player.playerCamera.Enabled = true;

        // Ends a transformation of the character before it enters the map.
        if (player.isTransformed)
            yield return player.EndSummonerTransform();
        if (asked.info is null && net.isLookUnsure)
            yield return ReadBody();
        net.isLookUnsure = false;
        var avatar = StartAvatar();
        if (avatar is { Error: not null })
        {
            criticalText = StringTable.SystemUI7;
            yield return ShowCriticalText();
            yield break;
        }
        yield return avatar;
        ChrStatResponsePacket? status = null;
        yield return Answer(net.ExchangePacket<ChrStatResponsePacket>(reply => status = reply, new ChrStatRequestPacket()), () => status is not null);
        player.playerStatus.SetStatus(status!);
        player.InitPC(character);
        if (character.summoner_transform_id > 0)
            player.StartSummonerTransform(character.summoner_transform_id);
        else if (player.isMounted && character.mount_id < 1)
            player.EndMount(immediate: true);
        else if (!player.isMounted && character.mount_id > 0)
            player.StartMount(character.mount_id, immediate: true);
    }

    // Requests the character's body again, because the player may have changed it at a hairdresser or mirror just before the connection was
    // lost.
    IEnumerator ReadBody()
    {
        CharacterLooksInfoResponsePacket? told = null;
        yield return Answer(Morvik.ServerAPI.CharacterLooksInfoRequest(reply => told = reply, character.inPlayerNo));
        if (told is not { result: ServerApiResult.GAMEAPIRESULT_OK })
            yield break;
        var look = player.ownAvatarDisplay;
        isBodyChanged = (look.sex_no, look.face_id_org, look.hair_id_org) != (told.sex_no, told.face_no, told.hair_no);
        var isOtherSex = look.sex_no != told.sex_no;
        look.SetBody(new(told, AvatarUtil.GetEquipId));
        if (isOtherSex)
            SceneManager.inst.charaUniqueConfig.Forget();
    }

    TaskHandle? StartAvatar()
    {
        if (asked.info is { } info)
        {
            player.stashAvatar.Clear();
            return net.StartTask(AvatarUtil.SetAvatarTask(player, info, SceneManager.inst.graphicConfig.GetAvatarQuality(player)));
        }
        var isOwnLook = player.isMounted || !player.isFixedAvatar && !player.isTransformed;
        // Restores the character's own appearance after a battle in which it had another one.
        if (!isOwnLook)
            player.stashAvatar.Pop(player);
        if (!isOwnLook || isLevelMaxChanged || isBodyChanged || asked.isAvaUpdate || !player.avatarObject.Exists())
            return net.AvatarUpdate(player);
        player.UpdateGraphicsQualityByOptionSetting();
        return null;
    }

    IEnumerator LoadField()
    {
        UIManager.pvpPanelActive = false;
        UIManager.chatActive = true;
        net.isGuildRoomOpen = false;
        GameCommandApi.RequestCommand("GuildRoomOpenCheck");
        if (AccountInfo.inst.is_charged_course)
            CommonApi.ShopCourseAffectStart(_ => { });
        yield return Answer(CommonApi.PvpGetRoomDetailStart(details => room = details));

        string? missing = null;
        yield return net.ChangeField(path => missing = path, entry, room);
        if (missing is not null)
            yield return AskWayOut(missing);
    }

    /// <summary>Asks the player what to do if the map cannot be shown: return to the home map or log out.</summary>
    IEnumerator AskWayOut(string missing)
    {
        Log.Error("login", $"Field {entry.inFieldNumber} cannot be shown: '{missing}' is missing. Building the content anew may help.");
        SceneManager.invalidGamePlay = true;
        net.DestroyLoadingWindowNow();
        var text = missing == NetManager.NoMap
            ? StringTable.GetStringTable(StringTable.TableData.SystemError_NoDefinefMap)
            : $"{StringTable.SystemUI10}\n\nID={NetManager.EncodeResourceName(missing)}";
        var goesHome = false;
        yield return YesNoDialog.Create(yes => goesHome = yes, StringTable.SystemUI9, text,
            StringTable.GetStringTable(StringTable.TableData.RandomDungeonMainUI16), StringTable.GetStringTable(StringTable.TableData.LogoutUI1),
            layer: CanvasManager.Layer.Alert);
        if (!goesHome)
        {
            LogOut();
            yield break;
        }
        // Requests the ID of the home map, to which the player returns. It is normally requested only after a map has been shown, which has
        // failed here.
        yield return Answer(net.LoadHomeFieldNo(null));
        isOver = true;
        net.isMapStackHomeReturnReqesting = true;
        CommonApi.MapChange(net.homeFieldNo, net.homeEntranceNo);
    }
}
