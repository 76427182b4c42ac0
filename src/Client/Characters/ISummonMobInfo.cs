/// <summary>Owner of a summoned monster.</summary>
public interface ISummonMobInfo
{
    bool isSummonMob { get; }
    bool isOwnSummonMob { get; }
    int ownerCharaNo { get; }
    /// <summary>
    /// Null if there is no owner or the owner is not found on the map, so check it even when
    /// isSummonMob is true.
    /// </summary>
    FieldPlayerController? ownerFPC { get; }
}

/// <summary>Used for monsters that were not summoned, and so have no owner.</summary>
public sealed class SummonMobInfo_None : ISummonMobInfo
{
    public static readonly SummonMobInfo_None instance = new();

    public bool isSummonMob => false;
    public bool isOwnSummonMob => false;
    public int ownerCharaNo => 0;
    public FieldPlayerController? ownerFPC => null;
}

public sealed class SummonMobInfo(int ownerCharaNo) : ISummonMobInfo
{
    public bool isSummonMob => true;
    /// <summary>
    /// Decided once, when the object is made, so the player's own character must exist by then for
    /// its summons to be recognised.
    /// </summary>
    public bool isOwnSummonMob { get; } = PlayerController.inst.Exists() && PlayerController.inst.playerNo == ownerCharaNo;
    public int ownerCharaNo { get; } = ownerCharaNo;

    /// <summary>
    /// Another player is looked up once and then remembered. When that character no longer exists,
    /// or was not found, the next read searches again.
    /// </summary>
    public FieldPlayerController? ownerFPC => isOwnSummonMob ? PlayerController.inst
        : field.Exists() ? field : field = SceneManager.opcManager.GetOPCByPlayerNo(ownerCharaNo);
}
