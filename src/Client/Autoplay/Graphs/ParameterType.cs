namespace Morvik.AutoGuide;

/// <summary>What a graph can know of the game. All are whole numbers where nothing else is said.</summary>
public enum ParameterType
{
    QuestId,

    /// <summary>Percent, taken up to the next whole one.</summary>
    PlayerHPRate,
    PlayerSPRate,

    /// <summary>-1 between fields.</summary>
    CurrentFieldNo,
    DestinationFieldNo,
    DestinationNPCNo,

    /// <summary>1 where a journey may be made without walking, else 0.</summary>
    UsePortal,
    DestinationPortalId,

    /// <summary>Yes or no: somebody is to be asked for his service, whatever he has to say.</summary>
    ForceNpcTalk,

    /// <summary>Yes or no.</summary>
    IsAllCouseType,

    /// <summary>The place where the player let go of the stick.</summary>
    AutoOriginPosition,

    /// <summary>Yes or no.</summary>
    IsUsePotion,
    AutoHpPotionThreshold,
    AutoSpPotionThreshold,

    /// <summary>Yes or no.</summary>
    EnableAllyCoop,

    /// <summary>An <see cref="AllyCoopType"/>.</summary>
    EnableAllyCoopType,

    /// <summary>Yes or no.</summary>
    EnableShortcutAutoChange,
    AllySearchRange,
    DefenseTargetSearchRange,
    DefenseMainMosterSearchRange,
    DefenseSubMosterSearchRange,
    AllyApproachRange,
}
