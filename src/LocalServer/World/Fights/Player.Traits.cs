namespace LocalServer;

// What changes how it acts, for itself and for all who see it: how fast it is, what skills cost it, how well it rolls, how large it is.
public sealed partial class Player
{
    float[] _toldTraits = [];

    /// <summary>By the words that tell clients, each as an addition to what is usual, until it is told anew.</summary>
    (string word, float value)[] Traits =>
    [
        // Clients add what passes to the steps by themselves. In all others it is a part.
        ("setBaseMoveSpeed", (Character.Mount != 0 ? MountedHaste : 0) + Bonuses.addMoveSpeedRate - Afflictions.SpeedShare),
        ("setAttackSpeed", Bonuses.addAttackSpeedRate),
        ("setCastSpeed", Bonuses.addCastSpeedRate),
        ("setCoolSpeed", Bonuses.addCoolTimeSpeedRate),
        (Change.Cost, Bonuses.addSpCostRate),
        ("set_rollong_bonus", RollingTime),
        ("set_rollong_penalty", -RollingTime),
        ("setAvatarScale", Afflictions.Share(Change.Size)),
    ];

    /// <summary>For how many seconds longer it is safe while it rolls. So much sooner it rolls again.</summary>
    float RollingTime => Afflictions.Share(Change.Rolling) * FieldPlayerController.stepTime;

    void TellTraits()
    {
        var news = NewTraits(_toldTraits);
        _toldTraits = [.. Traits.Select(trait => Rounded(trait.value))];
        foreach (var command in news)
            Field.Show(this, this, command);
    }

    /// <summary>What somebody has to hear who was told other values, or none yet.</summary>
    CommandPacket[] NewTraits(float[] told) =>
        [.. Traits.Where((trait, i) => Rounded(trait.value) != told.ElementAtOrDefault(i)).Select(trait => new CommandPacket(trait.word, (int)Seat, Rounded(trait.value)))];

    static float Rounded(float share) => MathF.Round(share, 3);
}
