/*
 * A module initializer hands both handlers to NetManager, so no other code has to call this class.
 * A revival applies to the character in the given seat; for the player's own character it also
 * sets hit points locally at once, then requests the server's figures.
 */
using System.Runtime.CompilerServices;

/// <summary>Commands by which the server revives a character, or reports the price of returning to the home point.</summary>
static class ReviveCommand
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("revive", Revive);
        NetManager.AddNotification("notify_fall_cost", args =>
            NetManager.ShowNews(string.Format(args.Int(1) == 0 ? StringTable.FallCostExp : StringTable.FallCostJobExp, args.Long(0))));
    }

    static void Revive(string[] args)
    {
        // At least 1, with fractions cut off: 0.4 becomes 1, and 30.9 becomes 30.
        var percent = (int)Math.Max(args.Float(1), 1);
        if (FieldPlayerManager.inst.GetFieldPlayerBySeatId(args.Seat(0)) is not { } character)
            return;
        character.Revive(percent);
        if (character is not PlayerController own)
            return;
        own.playerStatus.hp = own.playerStatus.maxHp * percent / 100;
        own.Revival();
        GameSystem.inst.statusEffectData.OnRevive();
        CommonApi.GetCharaStatusStart(status => own.SetHpRate(status.inHP, status.inMaxHP));
        CommonApi.CharSpecialBonusInfoStart(own.SetLoginBornusBuf);
    }
}
