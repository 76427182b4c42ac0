using OverheadPanel;
using static Morvik.AutoGuide.AutoGuideNodePresets;

// What the rest of the game asks of the room in which the player is. Each kind says where it differs from the open fields.
public abstract partial class DungeonControllerSuperClass
{
    protected static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Players of different sides fight each other.</summary>
    public virtual bool isBetweenSides => false;

    /// <summary>The own player only watches.</summary>
    public virtual bool isWatching => false;

    /// <summary>The fight is over. Whoever lies there gets up for the result, and need not read how.</summary>
    public virtual bool isDecided => state is PvController.PvState.End or PvController.PvState.ExitWait;

    /// <summary>What becomes of the fight for whoever leaves it now; empty if he loses nothing. Every way out says so, the exit button in its own question.</summary>
    public virtual string lossByLeaving => StringTable.RoomGoesOn;

    /// <summary>At which entrance of the field before those arrive who leave.</summary>
    public virtual int returnEntranceNo => 0;

    /// <summary>Names and hit points follow the sides of the room.</summary>
    public virtual bool enableNameColorChange => isBetweenSides;

    /// <summary>Players come in with what the room's rules allow, and keep it until they leave.</summary>
    public virtual bool isStatusRestrict => false;

    /// <summary>Players run through each other, whatever side they are on.</summary>
    public virtual bool forceThroughOpc => false;

    /// <summary>Portals lead from floor to floor.</summary>
    public virtual bool hasFloors => false;

    /// <summary>Only what players do to monsters is shown, since only that counts.</summary>
    public virtual bool hidesHitsOfMonsters => false;

    /// <summary>The room has music of its own, which that of the field leaves alone.</summary>
    public virtual bool choosesMusic => false;

    /// <summary>Healing also reaches the monsters of the own side.</summary>
    public virtual bool healsMonsters => true;

    /// <summary>Why nothing can harm somebody yet; empty for all others. Only who chooses such a foe strikes at it.</summary>
    public virtual string WhySheltered(FieldPlayerController foe) => "";

    /// <summary>The field whose monsters are met.</summary>
    public virtual int mobSpawnFieldNo => SceneManager.inst.currentField?.field_no ?? 0;

    /// <summary>How the character hunts by itself, and with whom it stays together.</summary>
    public virtual PresetType huntPreset => PresetType.AutoHunt;
    public virtual AllyCoopType allyCoopType => AllyCoopType.Party;

    /// <summary>Seconds without damage after the arrival, and after getting up again.</summary>
    public virtual float invincibleFieldInTime => SceneManager.opcManager.IsPvpField ? Constants.invinciblePvpFieldIn : Constants.invincibleDungeonFieldIn;
    public virtual float invincibleReviveTime => SceneManager.opcManager.IsPvpField ? Constants.invinciblePvpRevive : Constants.invincibleDungeonRevive;

    /// <summary>How long things must wait after one was used; none if each has a time of its own.</summary>
    public virtual float? itemCoolTime => null;

    /// <summary>How fallen players get up again; none if the field decides.</summary>
    public virtual Type? returnControl => isBetweenSides ? typeof(HomePointReturnControl_AutoRevive_Server) : null;

    /// <summary>The place of a side among those of the room; -1 for none of them.</summary>
    public virtual int GetTeamIndex(GameConstants.TeamType team) => -1;

    /// <summary>How somebody's name is written; none if as everywhere.</summary>
    public virtual OverheadLifebar.NameSettingType? GetNameType(FieldPlayerController owner) => !isBetweenSides ? null
        : isWatching ? OverheadLifebar.NameSettingType.PvpWatching
        : owner.teamType == PlayerController.inst.teamType ? OverheadLifebar.NameSettingType.PvpAlly : OverheadLifebar.NameSettingType.PvpEnemy;

    /// <summary>How somebody of a side is shown on the map; none if as everywhere.</summary>
    public virtual MiniMap.IconKind? GetIconKind(GameConstants.TeamType team) => !isBetweenSides ? null
        : team == PlayerController.inst.teamType ? MiniMap.IconKind.PARTY : MiniMap.IconKind.MOB;
}
