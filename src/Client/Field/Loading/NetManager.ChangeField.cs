/*
 * Changes the map as one coroutine: it looks up the field's row, opens the shared scene, loads the
 * map and its resources, shows it, refreshes quests and achievements, then adds portals, NPCs and
 * the player, and finally updates the main screen. ChangeField calls the other methods in that
 * order, and they share duringFieldChange and the progress counters. Nothing is added to the map
 * until OpenFieldScene has loaded the empty scene and reset SceneManager. A missing row or map
 * ends the run early through the callback, whereas other missing resources are only logged.
 */
using System.Collections;

// Loads the map that the server has let the character enter, and puts the character there.
public partial class NetManager
{
    /// <summary>Error that the callback receives if the map is missing from the tables.</summary>
    public const string NoMap = "404_NF_MAP";

    /// <summary>
    /// Sum of what the steps add to progress_current: 1 after the resources, 3 and 5 in ShowMap, 1
    /// each for quests and achievements, so 1 + 3 + 5 + 1 + 1 = 11. It must change together with
    /// those steps.
    /// </summary>
    const int FieldSteps = 11;
    const float PlacingRange = 1000;

    /// <summary>Loads a map. The callback receives null, or the path of the resource that could not be loaded.</summary>
    public IEnumerator ChangeField(Action<string?> errorDest, MobfieldInResponse mobfieldin, PvpRoomDetailInfo? roomDetailInfo = null)
    {
        startMobSeatNo = mobfieldin.startMobSeatNo;
        // The geometry number selects the row, and with it the landscape and the music. Rooms,
        // portals and NPCs are looked up by inFieldNumber instead, so the two must not be swapped.
        if (GlobalResources.instance.fieldData.Find(mobfieldin.inFieldGeometryNumber) is not { } field)
        {
            errorDest(NoMap);
            yield break;
        }
        if (FriendManager.m_inst is { } friends && friends.GuildChangeMasterForceNoAnswer())
            yield return new RealSeconds(DeclinePause);
        yield return OpenFieldScene(mobfieldin.inFieldNumber);
        var rooms = RoomTask.Of(mobfieldin.inFieldNumber);
        foreach (var room in rooms)
            yield return room.Init();

        var mapPath = field.landscape + SceneManager.inst.graphicConfig.LowMapSuffix;
        SceneObject? map = null;
        yield return CommonApi.LoadMapScene(root => map = root, mapPath);
        var resources = new Dictionary<string, EngineObject?>();
        var defence = roomDetailInfo is { roomMode: PvpRoomMode.Defense } detail ? GlobalResources.instance.defenseData.Find(detail.any_master_id) : null;
        // LoadMapResourceStart puts the field's own music in front and drops empty and repeated
        // paths, so only the extra paths of rooms and of a defence match are passed here.
        yield return CommonApi.LoadMapResourceStart(loaded => resources = loaded, mobfieldin,
            [.. rooms.SelectMany(room => room.GetLoadResourcePaths()), .. defence?.GetUniqueBgmNames(field) ?? []]);
        if (!map.Exists())
        {
            errorDest(mapPath);
            yield break;
        }
        // The map itself is loaded, so the game continues even if other resources are missing.
        foreach (var (path, _) in resources.Where(resource => !resource.Value.Exists()))
            Log.Warning("field", $"{path} cannot be had.");
        progress_current++;

        // The first music of a defence match takes precedence over that of the field. If the
        // chosen name was not loaded or is no audio clip, the result is null and ShowMap fades the
        // music out.
        ShowMap(field, map!, resources.GetValueOrDefault(DefenseController.GetInitialBgmNameOrNull(roomDetailInfo, defence) ?? FieldMusic.Of(field)) as AudioClip);
        foreach (var room in rooms)
            yield return room.Execute();
        yield return LoadPlayersProgress();
        AddPortals(mobfieldin.inFieldNumber);
        AddNpcs(mobfieldin.inFieldNumber);
        PlacePlayer(mobfieldin, map!);
        // Waits for the next frame after each step, because creating the characters and building the main screen take a frame each.
        yield return null;
        EnterField(field, map!, roomDetailInfo);
        yield return null;
        yield return null;
        // Cleared before the callback runs, so that the callback already sees the change as
        // finished.
        duringFieldChange = false;
        errorDest(null);
    }

    IEnumerator OpenFieldScene(int fieldNo)
    {
        duringFieldChange = true;
        ClearAsycnOrderProcess();
        yield return Scenes.Load(FieldScene.Name);
        SceneManager.Reset();
        yield return SceneManager.serverTimeManager.UpdateSeverTimeChace();

        CreateLoadingWindow(true);
        progress_max = FieldSteps;
        progress_current = 0;
        PlayerController.inst.ConstantData.runSpeed = GlobalResources.instance.fixedCameraSettingsData.GetPlayerRunSpeed(fieldNo);
        // The player waits at the origin until PlacePlayer moves it, because the ground of the new
        // map is not loaded yet.
        PlayerController.inst.Transform.Position = Vector3.Zero;
        channelFieldNo = fieldNo;
        SceneManager.switchConditionManager.SetMapNo(fieldNo);
    }

    void ShowMap(FieldElement field, SceneObject map, AudioClip? music)
    {
        var manager = SceneManager.inst;
        var player = PlayerController.inst;
        player.ChangeShadowObject();
        player.RaiseDust();
        manager.SyncMapAnimation(map);
        progress_current += 3;
        if (music is not null)
            FieldMusic.Enter(music);
        else
            SceneManager.soundManager.BgmFadeOut(0);
        manager.hasWater = CommonUtilBase.HasLayer(map, MorvikLayerMask.inst.WATER);
        manager.hasMoveFloor = CommonUtilBase.HasLayer(map, MorvikLayerMask.inst.MOVE_FLOOR);
        player.UpdateMoveFloorController(manager.hasMoveFloor);
        player.UpdateStandbyEmotionController(field.isLobby);
        // The mask is combined with AND, so this can take layers away from the camera but not add
        // any. Without a main camera nothing happens.
        Camera.Main?.Mask &= cameraCullingMask;
        progress_current += 5;
    }

    IEnumerator LoadPlayersProgress()
    {
        // Both data sets are reset before they are requested again, and ChangeField waits for the
        // replies before it adds portals and NPCs.
        var game = GameSystem.inst;
        game.questData.Reset();
        yield return game.questData.UpdateQuestInfoListAsync();
        progress_current++;
        game.achieveData.Reset();
        yield return game.achieveData.UpdateAchieveInfoAsync();
        game.achieveData.ResumeGooglePlayService();
        progress_current++;
    }

    static void AddPortals(int fieldNo)
    {
        foreach (var row in GlobalResources.instance.fieldPortalData.FindFieldIDList(fieldNo))
        {
            // AddNewPortal can return null, in which case there is nothing to unlock.
            if (row.isPermitLocale)
                SceneManager.portalManager.AddNewPortal(row)?.UnlockCheck();
        }
    }

    void AddNpcs(int fieldNo)
    {
        var npcs = SceneManager.npcManager;
        foreach (var row in GlobalResources.instance.npcData.FindAll(fieldNo))
            npcs.AddNewNPCStart(npc =>
            {
                // The callback may come after the NPC is gone, hence the test. The display check
                // is a coroutine, so it is queued here rather than run in the callback.
                if (npc.Exists())
                    asyncProcessOrderQueue.Enqueue(npcs.CheckDisp(npc));
            }, row);
    }

    static void PlacePlayer(MobfieldInResponse entry, SceneObject map)
    {
        SceneManager.objectManager.AddObject(map);
        var place = entry.inPos;
        // Tries three places in turn: the height at the server's position, then the nearest
        // ground, then the field's entrance. The second is tried only if the first fails. After
        // the third, the result of AdjustHeight is ignored, so the entrance position is used even
        // if no height is found.
        if (!CommonUtilBase.AdjustHeight(ref place, PlacingRange) && !CommonUtilBase.GetNearGroundPosition(ref place))
        {
            place = CommonUtil.GetNearFieldEntrancePosition(entry.inFieldNumber, place);
            CommonUtilBase.AdjustHeight(ref place, PlacingRange);
        }
        var player = PlayerController.inst;
        player.SetPositionImmediate(place, entry.inRot);
        player.playerCamera.LookAhead();
        player.playerCamera.CheckFixedCameraMode(entry.inFieldNumber);
    }

    void EnterField(FieldElement field, SceneObject map, PvpRoomDetailInfo? room)
    {
        if (!mailWaitCheck)
            StartTask(MailMenuWindow.GetNotYetReadMail());
        var manager = SceneManager.inst;
        // From here on, LastEnteredInfo.SaveLastState records this map as the last one.
        manager.currentField = field;
        manager.roomDetailInfo = room;
        manager.CheckChannelDisp();
        SceneManager.opcManager.CheckPvField();
        if (UIManager.inst.mainUI is { } screen)
        {
            screen.UpdateMap(map);
            screen.UpdateMapName(field.field_jname);
            screen.UpdateChannel(manager.IsChannelDisp ? channelNo : null);
        }
        GameSystem.inst.guideLineManager.UpdateGuideLine(isFlash: true);
        UIManager.MainUIVisible = true;
        // Sets the progress to 1 of 1, which is complete whatever the steps have counted before.
        progress_max = 1;
        progress_current = 1;
    }
}
