using System.Collections;

// Finds the server process for the character's map, and asks it to let the character in.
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
            // Drops an order to change maps that came over the last connection, because it refers to a map that the character has already
            // left.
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
            // Clears the notice about maintenance. Staff can enter during maintenance, and see the notice only after they have entered.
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

    // Follows an order of the server to go to another map, which may arrive during the login, for example because a room closes. The server
    // then no longer answers requests for the old map.
    IEnumerator FollowOrder()
    {
        yield return new Until(() => current != this || !net.isLoginProgress || net.fieldChangePacket is not null);
        // Only players who are sent away from a battle or dungeon are told that they have missed it, not those who leave a player's house
        // or a guild hall.
        if (current == this && net is { isLoginProgress: true, fieldChangePacket: { } order })
            net.LoginElsewhere(asked, order, hasMissedRoom: entry.inFieldNumber >= FieldElement.FirstPrivateNo && order.mapNo < FieldElement.FirstPrivateNo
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

    /// <summary>
    /// Asks the server to let the character enter the map, and calls back with the response if it arrives in time. Each attempt waits
    /// longer.
    /// </summary>
    IEnumerator AskForPlace(Action<MobfieldInResponse> dst)
    {
        yield return Answer(net.ExchangePacket<GetProcessMappingResponse>(Keep,
            new GetProcessMappingRequest(ServerInfo.currentServerInfo!.serverGroupNo)));
        // Selects the character again, because another client with the same account may have selected a different one.
        net.SendPacket(new CharaChangeRequest(player.playerNo));
        GameCommandApi.RequestCommand("EnSmartCh");
        yield return net.ExchangePacket(dst, new MobfieldInRequest(true, asked.isLogin, channel, asked.info?.PlayerNo ?? 0, asked.roomNo),
            NetManager.CalcLoginTimeOutWait(tries));
    }

    // Stores the server's list of processes, unless it is damaged. A list is damaged if the process that sent it is missing or has a wrong
    // address; a login with such a list would fail.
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
    /// Whether the scene in which the player chose the character still exists. If not, the character has come from another map, to which it
    /// cannot return.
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
        // After creating a character, the player returns to the character selection, because the creation scene would create the same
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
