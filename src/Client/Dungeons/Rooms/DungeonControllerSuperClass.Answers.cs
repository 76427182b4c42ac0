using OverheadPanel;
using static Morvik.AutoGuide.AutoGuideNodePresets;

// Rules of the current room for the rest of the game. Kinds of rooms override those that differ from open fields.
public abstract partial class DungeonControllerSuperClass
{
    protected static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Whether players of different sides fight each other.</summary>
    public virtual bool isBetweenSides => false;

    /// <summary>Whether the player only watches the fight as a spectator.</summary>
    public virtual bool isWatching => false;

    /// <summary>Whether the fight is decided. Fallen players then stand up for the result, without a message about their return.</summary>
    public virtual bool isDecided => state is PvController.PvState.End or PvController.PvState.ExitWait;

    /// <summary>
    /// Warning about the consequences of leaving now; empty if the player loses nothing. Every way out shows it; the exit button has its
    /// own question.
    /// </summary>
    public virtual string lossByLeaving => StringTable.RoomGoesOn;

    /// <summary>Entrance at which players arrive in the previous field when they leave.</summary>
    public virtual int returnEntranceNo => 0;

    /// <summary>Whether the colours of names and life bars follow the sides of the room.</summary>
    public virtual bool enableNameColorChange => isBetweenSides;

    /// <summary>Whether gear, cases and pets cannot be changed inside, since the rules of the room depend on them.</summary>
    public virtual bool isStatusRestrict => false;

    /// <summary>Whether characters can walk through each other, whatever their side.</summary>
    public virtual bool forceThroughOpc => false;

    /// <summary>Whether the room has several floors, joined by portals.</summary>
    public virtual bool hasFloors => false;

    /// <summary>Whether only damage by players to monsters is shown, since only that counts.</summary>
    public virtual bool hidesHitsOfMonsters => false;

    /// <summary>Whether the room chooses its own music instead of that of the field.</summary>
    public virtual bool choosesMusic => false;

    /// <summary>Whether healing also reaches monsters of the player's side.</summary>
    public virtual bool healsMonsters => true;

    /// <summary>
    /// Reason why a foe cannot be harmed yet; empty if it can. Players attack such a foe only if they select it themselves.
    /// </summary>
    public virtual string WhySheltered(FieldPlayerController foe) => "";

    /// <summary>Field whose monsters appear in the room.</summary>
    public virtual int mobSpawnFieldNo => SceneManager.inst.currentField?.field_no ?? 0;

    /// <summary>Settings of auto-hunt in the room, and the players with whom the character stays together.</summary>
    public virtual PresetType huntPreset => PresetType.AutoHunt;
    public virtual AllyCoopType allyCoopType => AllyCoopType.Party;

    /// <summary>Seconds without damage after arriving, and after standing up again.</summary>
    public virtual float invincibleFieldInTime => SceneManager.opcManager.IsPvpField ? Constants.invinciblePvpFieldIn : Constants.invincibleDungeonFieldIn;
    public virtual float invincibleReviveTime => SceneManager.opcManager.IsPvpField ? Constants.invinciblePvpRevive : Constants.invincibleDungeonRevive;

    /// <summary>Seconds for which all items are blocked after one was used; null if each item has its own time.</summary>
    public virtual float? itemCoolTime => null;

    /// <summary>Class that lets fallen players stand up again; null if the field decides.</summary>
    public virtual Type? returnControl => isBetweenSides ? typeof(HomePointReturnControl_AutoRevive_Server) : null;

    /// <summary>Index of a side among those of the room; -1 if it is none of them.</summary>
    public virtual int GetTeamIndex(GameConstants.TeamType team) => -1;

    /// <summary>Style of a character's name; null for the usual one.</summary>
    public virtual OverheadLifebar.NameSettingType? GetNameType(FieldPlayerController owner) => !isBetweenSides ? null
        : isWatching ? OverheadLifebar.NameSettingType.PvpWatching
        : owner.teamType == PlayerController.inst.teamType ? OverheadLifebar.NameSettingType.PvpAlly : OverheadLifebar.NameSettingType.PvpEnemy;

    /// <summary>Map icon for characters of a side; null for the usual one.</summary>
    public virtual MiniMap.IconKind? GetIconKind(GameConstants.TeamType team) => !isBetweenSides ? null
        : team == PlayerController.inst.teamType ? MiniMap.IconKind.PARTY : MiniMap.IconKind.MOB;
}
