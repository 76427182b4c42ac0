using System.Runtime.CompilerServices;

/// <summary>The server gets somebody up.</summary>
static class ReviveCommand
{
    [ModuleInitializer]
    internal static void Register() => NetManager.AddCommand("revive", args =>
    {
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
    });
}
