/// <summary>
/// Declares a table without a key type; Create ignores its input and returns false.
/// </summary>
public sealed class PvPvEBattleRoyalEventData : DataAbstract<PvPvEBattleRoyalEventElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class PvPvEBattleRoyalEventElement;
