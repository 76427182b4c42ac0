using OverheadPanel;
using static Morvik.AutoGuide.AutoGuideNodePresets;

// Rules of the current room, for other parts of the game. Controllers override the rules that differ from those of normal maps.
public abstract partial class DungeonControllerSuperClass
{
    protected static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Whether players of different teams fight each other (PvP).</summary>
    public virtual bool isBetweenSides => false;

    /// <summary>Whether the player is a spectator.</summary>
    public virtual bool isWatching => false;

    /// <summary>Whether the fight is decided. Dead players are then revived to see the result, without the usual message.</summary>
    public virtual bool isDecided => state is PvController.PvState.End or PvController.PvState.ExitWait;

    /// <summary>
    /// Warning about what the player loses by leaving the room now; empty if nothing. It is shown wherever the player can leave, except at
    /// the exit button, which has its own question.
    /// </summary>
    public virtual string lossByLeaving => StringTable.RoomGoesOn;

    /// <summary>
    /// ID of the entrance on the previous map to which the exit portal of a raid or a quest room leads. Other rooms have no such portal.
    /// </summary>
    public virtual int returnEntranceNo => 0;

    /// <summary>Whether names and health bars are shown in the colours of the teams.</summary>
    public virtual bool enableNameColorChange => isBetweenSides;

    /// <summary>Whether players cannot change their equipment and pets in the room, because its rules depend on them.</summary>
    public virtual bool isStatusRestrict => false;

    /// <summary>Whether characters can walk through each other, regardless of their team.</summary>
    public virtual bool forceThroughOpc => false;

    /// <summary>Whether the room has several floors that are connected by portals.</summary>
    public virtual bool hasFloors => false;

    /// <summary>Whether to show only damage that players deal to monsters, because no other damage counts.</summary>
    public virtual bool hidesHitsOfMonsters => false;

    /// <summary>Whether the room plays its own music instead of the map's.</summary>
    public virtual bool choosesMusic => false;

    /// <summary>Whether healing also works on monsters of the player's team.</summary>
    public virtual bool healsMonsters => true;

    /// <summary>
    /// Reason why an enemy cannot be harmed yet; empty if it can. Such an enemy is attacked only if the player selects it.
    /// </summary>
    public virtual string WhySheltered(FieldPlayerController foe) => "";

    /// <summary>ID of the map whose monsters appear in the room.</summary>
    public virtual int mobSpawnFieldNo => SceneManager.inst.currentField?.field_no ?? 0;

    /// <summary>Whether auto-play can continue in its "Guide me" mode during the fight.</summary>
    protected virtual bool isGuided => false;

    /// <summary>Auto-play graph for hunting in this room, and the type of companions near whom the character stays.</summary>
    public virtual PresetType huntPreset => PresetType.AutoHunt;
    public virtual AllyCoopType allyCoopType => AllyCoopType.Party;

    /// <summary>Seconds for which a character takes no damage after arriving, and after being revived.</summary>
    public virtual float invincibleFieldInTime => SceneManager.opcManager.IsPvpField ? Constants.invinciblePvpFieldIn : Constants.invincibleDungeonFieldIn;
    public virtual float invincibleReviveTime => SceneManager.opcManager.IsPvpField ? Constants.invinciblePvpRevive : Constants.invincibleDungeonRevive;

    /// <summary>Cooldown in seconds for all items after one was used; null if each item has its own cooldown.</summary>
    public virtual float? itemCoolTime => null;

    /// <summary>Class that revives dead players; null for the map's default.</summary>
    public virtual Type? returnControl => isBetweenSides ? typeof(HomePointReturnControl_AutoRevive_Server) : null;

    /// <summary>Index of a team in the room; -1 if the room does not have this team.</summary>
    public virtual int GetTeamIndex(GameConstants.TeamType team) => -1;

    /// <summary>Style in which a character's name is shown; null for the default.</summary>
    public virtual OverheadLifebar.NameSettingType? GetNameType(FieldPlayerController owner) => !isBetweenSides ? null
        : isWatching ? OverheadLifebar.NameSettingType.PvpWatching
        : owner.teamType == PlayerController.inst.teamType ? OverheadLifebar.NameSettingType.PvpAlly : OverheadLifebar.NameSettingType.PvpEnemy;

    /// <summary>Icon on the minimap for characters of a team; null for the default.</summary>
    public virtual MiniMap.IconKind? GetIconKind(GameConstants.TeamType team) => !isBetweenSides ? null
        : team == PlayerController.inst.teamType ? MiniMap.IconKind.PARTY : MiniMap.IconKind.MOB;
}
