namespace LocalServer;

// Values that change how a player moves and looks in all clients: speed, cost of skills, rolling and size.
public sealed partial class Player
{
    float[] _toldTraits = [];

    /// <summary>Current bonuses to speed, skill costs, rolling and size, each with the command that tells clients its value.</summary>
    (string word, float value)[] Traits =>
    [
        // The walking speed does not include temporary changes, because clients add them on their own. All other values include them.
        ("setBaseMoveSpeed", (Character.Mount != 0 ? MountedHaste : 0) + Bonuses.addMoveSpeedRate - Afflictions.SpeedShare),
        ("setAttackSpeed", Bonuses.addAttackSpeedRate),
        ("setCastSpeed", Bonuses.addCastSpeedRate),
        ("setCoolSpeed", Bonuses.addCoolTimeSpeedRate),
        (Change.Cost, Bonuses.addSpCostRate),
        ("set_rollong_bonus", RollingTime),
        ("set_rollong_penalty", -RollingTime),
        ("setAvatarScale", Afflictions.Share(Change.Size)),
    ];

    /// <summary>Additional seconds for which rolling protects the player. The next roll is possible earlier by the same time.</summary>
    float RollingTime => Afflictions.Share(Change.Rolling) * FieldPlayerController.stepTime;

    void TellTraits()
    {
        var news = NewTraits(_toldTraits);
        _toldTraits = [.. Traits.Select(trait => Rounded(trait.value))];
        foreach (var command in news)
            Field.Show(this, this, command);
    }

    /// <summary>Returns commands for all values that differ from those last sent to the client.</summary>
    CommandPacket[] NewTraits(float[] told) =>
        [.. Traits.Where((trait, i) => Rounded(trait.value) != told.ElementAtOrDefault(i)).Select(trait => new CommandPacket(trait.word, (int)Seat, Rounded(trait.value)))];

    static float Rounded(float share) => MathF.Round(share, 3);
}
