namespace LocalServer;

// Values that change how a player acts on all screens: speed, price of skills, rolling and size.
public sealed partial class Player
{
    float[] _toldTraits = [];

    /// <summary>Current values, each with the command that sets it in clients as an addition to the normal value.</summary>
    (string word, float value)[] Traits =>
    [
        // Walking speed leaves out temporary changes, since clients add them by themselves. All other values include them.
        ("setBaseMoveSpeed", (Character.Mount != 0 ? MountedHaste : 0) + Bonuses.addMoveSpeedRate - Afflictions.SpeedShare),
        ("setAttackSpeed", Bonuses.addAttackSpeedRate),
        ("setCastSpeed", Bonuses.addCastSpeedRate),
        ("setCoolSpeed", Bonuses.addCoolTimeSpeedRate),
        (Change.Cost, Bonuses.addSpCostRate),
        ("set_rollong_bonus", RollingTime),
        ("set_rollong_penalty", -RollingTime),
        ("setAvatarScale", Afflictions.Share(Change.Size)),
    ];

    /// <summary>Additional seconds for which rolling protects the player. The next roll is possible that much earlier.</summary>
    float RollingTime => Afflictions.Share(Change.Rolling) * FieldPlayerController.stepTime;

    void TellTraits()
    {
        var news = NewTraits(_toldTraits);
        _toldTraits = [.. Traits.Select(trait => Rounded(trait.value))];
        foreach (var command in news)
            Field.Show(this, this, command);
    }

    /// <summary>Commands for a client that knows other values, or none yet.</summary>
    CommandPacket[] NewTraits(float[] told) =>
        [.. Traits.Where((trait, i) => Rounded(trait.value) != told.ElementAtOrDefault(i)).Select(trait => new CommandPacket(trait.word, (int)Seat, Rounded(trait.value)))];

    static float Rounded(float share) => MathF.Round(share, 3);
}
