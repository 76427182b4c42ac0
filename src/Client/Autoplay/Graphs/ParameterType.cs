namespace Morvik.AutoGuide;

/// <summary>Game values that graphs can read. They are integers unless noted otherwise.</summary>
public enum ParameterType
{
    QuestId,

    /// <summary>Percentages of HP and SP, rounded up.</summary>
    PlayerHPRate,
    PlayerSPRate,

    /// <summary>ID of the current map; -1 while the map changes.</summary>
    CurrentFieldNo,
    DestinationFieldNo,
    DestinationNPCNo,

    /// <summary>1 if the character may travel by ferry or teleport to its home town, 0 if it has to walk.</summary>
    UsePortal,
    DestinationPortalId,

    /// <summary>Boolean: whether NPCs speak before they offer their service. If false, auto-play skips their text.</summary>
    ForceNpcTalk,

    /// <summary>Boolean: whether the player has all subscriptions.</summary>
    IsAllCouseType,

    /// <summary>Position of the character when the player released the stick.</summary>
    AutoOriginPosition,

    /// <summary>Boolean: whether auto-play may also use drinks that are only in the bag, not on the shortcut bar.</summary>
    IsUsePotion,
    AutoHpPotionThreshold,
    AutoSpPotionThreshold,

    /// <summary>Boolean: whether the character stays near its companions.</summary>
    EnableAllyCoop,

    /// <summary>Type of companions near whom the character stays, as an <see cref="AllyCoopType"/>.</summary>
    EnableAllyCoopType,

    /// <summary>Boolean: whether auto-play uses skills from all pages of the shortcut bar.</summary>
    EnableShortcutAutoChange,
    AllySearchRange,
    DefenseTargetSearchRange,
    DefenseMainMosterSearchRange,
    DefenseSubMosterSearchRange,
    AllyApproachRange,
}
