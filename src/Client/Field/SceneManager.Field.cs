// The current map and its rules.
public partial class SceneManager
{
    const float DefaultGravity = 21;

    /// <summary>Whether the character must stand still, because something else needs the player's full attention.</summary>
    public static bool invalidGamePlay;

    bool m_isChannelDisp = true;

    static ConstData Constants => GlobalResources.instance.constData;
    static DungeonControllerSuperClass? Room => GameSystem.inst.dungeonController;

    public FieldElement? currentField
    {
        get;
        set
        {
            field = value;
            currentFieldStatus = value is null ? null : GlobalResources.instance.fieldStatusData.Find(value.field_no);
        }
    }

    public FieldStatusElement? currentFieldStatus { get; private set; }

    /// <summary>Whether the map has water, and whether it has moving floors.</summary>
    public bool hasWater, hasMoveFloor;

    /// <summary>Details of the room to which the current map belongs; null outside of rooms.</summary>
    public PvpRoomDetailInfo? roomDetailInfo;

    public int guildRoomNo { get; private set; }
    public int guildRoomLayoutNo { get; private set; }

    public bool isCurrentTutorialMap => currentField is not null && Constants.CheckTutorialFieldNo(currentField.field_no);

    public bool NotifyEnable => !isCurrentTutorialMap;
    public bool enableChatWindow => isCurrentTutorialMap;
    public bool RaidNotifyEnable => notifyConfig.enableRaidNotify && NotifyEnable;
    public bool GuerrillaNotifyEnable => notifyConfig.enableGuerrillaNotify && NotifyEnable;
    public bool SiegeNotifyEnable => notifyConfig.enableTowerAttackNotify && NotifyEnable;
    public bool InspectionChangeNotifyEnable => notifyConfig.powerChangeNotify && NotifyEnable;

    /// <summary>Whether players cannot change their equipment or status values in the current room.</summary>
    public bool isStatusRestrictField => Room is { isStatusRestrict: true };

    public bool showAutoGuideButton => currentField is not null;

    public bool showAutoHuntButton => currentField?.autoHuntType switch
    {
        FieldElement.AutoHuntType.Free => true,
        FieldElement.AutoHuntType.Monthly => PayingCourseInfo.IsCouseType_All_(AccountInfo.inst.user_course_types),
        _ => false,
    };

    public bool isInstanceField => currentField?.field_no >= FieldElement.FirstPrivateNo;

    /// <summary>Whether the player may travel to other maps through windows. This is not possible in dungeons and battles.</summary>
    public bool mayTravel => !isInstanceField || currentField is { isPeaceful: true };

    public bool isDualFloorField => currentField?.is_dual_floor ?? false;

    /// <summary>
    /// Whether some skills for allies affect the user's whole team. In rooms they do; elsewhere they affect only the party.
    /// </summary>
    public static bool isExFriendHitField =>
        inst.currentField is not null && Room is not null;

    /// <summary>Whether players can walk through each other.</summary>
    public bool forceThroughOpcField => Room is { forceThroughOpc: true };
    public bool isFixedShortcutField => currentField is { fixedShortcutNo: not 0 };
    public float gravity => currentFieldStatus is { field_gravity: not 0 } status ? status.field_gravity : DefaultGravity;

    public int currentFieldMobDrawMax => currentField is { mobDrawNMax: >= 1 } ? currentField.mobDrawNMax : Constants.mobDispMaxCount;

    /// <summary>ID of the map whose monsters appear on the current map.</summary>
    public int currentMobSpownFieldNo => Room?.mobSpawnFieldNo ?? currentField?.field_no ?? 0;

    /// <summary>Seconds for which players take no damage after entering a map.</summary>
    public float invincibleFieldInTime => Room?.invincibleFieldInTime ?? Constants.invincibleFieldIn;

    /// <summary>Seconds for which players take no damage after a revival.</summary>
    public float invincibleReviveTime => Room?.invincibleReviveTime ?? Constants.invincibleRevive;

    public bool IsChannelDisp => m_isChannelDisp;

    public void CheckChannelDisp() => m_isChannelDisp = netManager.channelFieldNo < FieldElement.FirstPrivateNo
        && currentField is { field_rule: FieldVsRule.PvM } played
        && played.field_no != guildRoomNo
        && !RoomTask.IsRoom(played.field_no)
        && !TowerAttackController.CheckSiegeField(played.field_no)
        && !TowerAttackController.CheckAfterSiegeField(played.field_no);

    /// <summary>Removes everything from the map before the next one is loaded.</summary>
    public static void Reset()
    {
        fieldPlayerManager.Reset();
        npcManager.Reset();
        effectManager.Reset();
        portalManager.Reset();
        objectManager.Reset();
        gameEventManager.Reset();
        inst.currentField = null;
        inst.roomDetailInfo = null;
        ResetInventoryNotifyFullMessage();
        serverTimeManager.Reset();
        noticeSaleExec.ResetIcon();
        InformTextWindow.ClearAllText();
        TweenMessageManager.Instance.LeaveField();
        ProfileIcon.ClearCache();
        motionManager.Reset(isAll: false);
        soundManager.Reset();
        AssetBundleManager.instance.ResetCache();
        Services.UnloadResources(isForce: true);
    }
}
