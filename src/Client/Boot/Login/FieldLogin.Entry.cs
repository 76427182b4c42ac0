using System.Collections;

// Finds the server process for the character's field, and a place in that field.
partial class FieldLogin
{
    const int MostRedirects = 5, MostRetries = 3, MostTimeOuts = 3;
    const double RetryPause = 1;

    const int NoPlace = 1, Full = 3, OtherProcess = 6, Busy = 10, NotAllowed = 52, RoomClosed = 54;
    const int Entered = (int)ServerApiResult.GAMEAPIRESULT_OK;

    int redirects, retries, timesFull, tries = 1;
    int? port;
    int channel = asked.channel;

    IEnumerator Enter()
    {
        port = net.last_connect_port != 0 ? net.last_connect_port : null;
        while (criticalText is null)
        {
            net.CloseSocket();
            // An order from the last connection refers to a field that the character has already left.
            net.fieldChangePacket = null;
            if (tries > MostTimeOuts)
            {
                yield return OkDialog.Create(null, StringTable.SystemUI2, StringTable.SystemUI1, layer: CanvasManager.Layer.Alert);
                yield return GiveUp();
                yield break;
            }
            yield return Authenticate();
            if (criticalText is not null && !isClosedForOthers)
                break;

            MobfieldInResponse? reply = null;
            yield return AskForPlace(answer => reply = answer);
            if (reply is { inResult: Entered })
            {
                entry = reply;
                net.StartTask(FollowOrder());
                yield break;
            }
            // The message that the game is closed is shown only to staff, and only after they have been let in.
            criticalText = null;
            isClosedForOthers = false;
            if (reply is null)
                tries++;
            else
                yield return Decide(reply);
            if (isOver)
                yield break;
        }
        yield return ShowCriticalText();
    }

    // Follows an order to go to another field, which may arrive during the login, for example because a room closes. The server no longer
    // answers requests for the old field then.
    IEnumerator FollowOrder()
    {
        yield return new Until(() => current != this || !net.isLoginProgress || net.fieldChangePacket is not null);
        // Only players who are sent away from a battle or dungeon have missed something, not those who leave a home or guild hall.
        if (current == this && net is { isLoginProgress: true, fieldChangePacket: { } order })
            net.LoginElsewhere(asked, order, hasMissedRoom: entry.inFieldNumber >= FirstRoomField && order.mapNo < FirstRoomField
                && GlobalResources.instance.fieldData.Find(entry.inFieldNumber) is { isPeaceful: false });
    }

    IEnumerator Authenticate()
    {
        var mapping = ServerInfo.currentServerInfo!.serverMappingInfoList;
        var code = 0;
        yield return net.StartAuth(result => code = result,
            port is { } wanted ? [mapping.GetHost(wanted, mapping.GetTitleServerHostRandom())] : mapping.GetTitleServerHostArray(true), isNoDialog: true);
        isClosedForOthers = code == AuthResponse.RESULT_MAINTENANCE && CommonApi.isLastAuthGm;
        if (code == Entered)
            yield break;
        if (code == AuthResponse.RESULT_NOT_ENOUGH_VERSION)
            yield return InitGameSystem.AppUpate();
        criticalText = NetManager.TextOfAuthFailure(code);
    }

    /// <summary>Requests a place in the field and calls back with the response, if it arrives in time. Each attempt waits longer.</summary>
    IEnumerator AskForPlace(Action<MobfieldInResponse> dst)
    {
        yield return Answer(net.ExchangePacket<GetProcessMappingResponse>(Keep,
            new GetProcessMappingRequest(ServerInfo.currentServerInfo!.serverGroupNo)));
        // This sets the character again, since another game with the same account may have chosen a different one meanwhile.
        net.SendPacket(new CharaChangeRequest(player.playerNo));
        GameCommandApi.RequestCommand("EnSmartCh");
        yield return net.ExchangePacket(dst, new MobfieldInRequest(true, asked.isLogin, channel, asked.info?.PlayerNo ?? 0, asked.roomNo),
            NetManager.CalcLoginTimeOutWait(tries));
    }

    // Stores the server's list of processes. A list that does not contain the sending process with its correct address is damaged, and a
    // login with it would fail.
    void Keep(GetProcessMappingResponse reply)
    {
        var server = ServerInfo.currentServerInfo!;
        var processes = new ServerMappingInfoList(reply.infoS);
        if (reply.isWhole && processes.GetHost(net.hostAndPort.port, default) is { host: not null } sender
            && sender == server.serverMappingInfoList.GetHost(net.hostAndPort.port, default))
            server.serverMappingInfoList = processes;
    }

    IEnumerator Decide(MobfieldInResponse reply)
    {
        switch (reply.inResult)
        {
            case OtherProcess when ++redirects <= MostRedirects:
                mapNo = reply.inFieldNumber;
                port = reply.inPort;
                break;
            case NoPlace or Busy when ++retries <= MostRetries:
                yield return new RealSeconds(RetryPause);
                break;
            case Full when CanGoBack:
                net.CloseSocket();
                yield return GiveUp();
                yield return OkDialog.Tell(StringTable.TableData.ChannelSelectUI10, StringTable.TableData.ChannelSelectUI9);
                break;
            case Full when ++timesFull <= 2:
                channel = timesFull == 1 ? net.channelNo : 0;
                redirects = 0;
                var next = timesFull == 1 ? net.last_connect_port : reply.inPort;
                port = next != 0 ? next : port;
                break;
            case Full:
                criticalText = StringTable.GetStringTable(
                    TowerAttackController.CheckSiegeField(mapNo) ? StringTable.TableData.SystemUI50 : StringTable.TableData.SystemUI49);
                break;
            case NotAllowed or RoomClosed:
                net.DestroyLoadingWindowNow();
                yield return new RealSeconds(MessagePause);
                yield return OkDialog.Create(null, "", StringTable.GetStringTable(
                    reply.inResult == NotAllowed ? StringTable.TableData.SystemUI49 : StringTable.TableData.MyRoomUI94), layer: CanvasManager.Layer.Alert);
                isOver = true;
                net.ReloginStart();
                break;
            default:
                criticalText = reply.inResult == NoPlace ? StringTable.SystemUI6 : StringTable.SystemUI7;
                break;
        }
    }

    /// <summary>
    /// Whether the scene in which the player chose the character still exists. It is not possible to return to a field that the character
    /// has left.
    /// </summary>
    static bool CanGoBack => Scenes.Active.Name is SceneChange.Title or SceneChange.CharaSelect or SceneChange.CharaMaking;

    /// <summary>Returns to the scene from which the player came, or logs out if it no longer exists.</summary>
    IEnumerator GiveUp()
    {
        if (!CanGoBack)
        {
            LogOut();
            yield break;
        }
        isOver = true;
        net.DestroyLoadingWindowNow();
        // After creating a character, the player returns to the character selection, since the creation scene would create the same
        // character again.
        if (Scenes.Active.Name == SceneChange.CharaMaking)
        {
            yield return Scenes.Load(SceneChange.CharaSelect);
            yield break;
        }
        SoundManager.instance.PlayTitleBgm();
        yield return FadeView.instance.FadeInTask(NetManager.fadeTime);
    }
}
