namespace Morvik.AutoGuide;

/// <summary>Values of the game that graphs can read. They are whole numbers unless noted otherwise.</summary>
public enum ParameterType
{
    QuestId,

    /// <summary>Percentages of HP and SP, rounded up.</summary>
    PlayerHPRate,
    PlayerSPRate,

    /// <summary>Number of the current field; -1 between fields.</summary>
    CurrentFieldNo,
    DestinationFieldNo,
    DestinationNPCNo,

    /// <summary>1 if the character may travel by ferry or go home on the way, 0 if it has to walk.</summary>
    UsePortal,
    DestinationPortalId,

    /// <summary>Boolean: whether people speak before they offer their service. Otherwise auto-play skips their text.</summary>
    ForceNpcTalk,

    /// <summary>Boolean: whether the player has all plans.</summary>
    IsAllCouseType,

    /// <summary>Position at which the player has released the stick.</summary>
    AutoOriginPosition,

    /// <summary>Boolean: whether drinks in the bag may be used that are not on the bar.</summary>
    IsUsePotion,
    AutoHpPotionThreshold,
    AutoSpPotionThreshold,

    /// <summary>Boolean: whether the character stays with companions.</summary>
    EnableAllyCoop,

    /// <summary>Kind of companions, as an <see cref="AllyCoopType"/>.</summary>
    EnableAllyCoopType,

    /// <summary>Boolean: whether skills on all pages of the bar are used.</summary>
    EnableShortcutAutoChange,
    AllySearchRange,
    DefenseTargetSearchRange,
    DefenseMainMosterSearchRange,
    DefenseSubMosterSearchRange,
    AllyApproachRange,
}
