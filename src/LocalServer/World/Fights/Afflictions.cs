namespace LocalServer;

/// <summary>What lies on somebody for a while: conditions, and values that are raised or lowered.</summary>
public sealed partial class Afflictions(Actor owner)
{
    const double TickTime = 1;

    readonly Dictionary<string, Entry> running = [];

    /// <summary>Whether it can do nothing at all.</summary>
    public bool IsHelpless => running.ContainsKey("stun") || running.ContainsKey(Sleep);
    public bool IsRooted => running.ContainsKey("stop");

    /// <summary>How much a value is raised, as a share of it.</summary>
    public float Share(string word) => running.TryGetValue(word, out var entry) ? entry.Value / 100 : 0;

    /// <summary>How much of the defence is left.</summary>
    public float Defence(string word) => Math.Max(1 + Share(word) - Share(BrokenArmour), 0);

    /// <summary>What it does to the sum of a player's bonuses.</summary>
    public void AddTo(BuffAffectInfo sum)
    {
        foreach (var (word, entry) in running)
            Add(sum, word, entry.Value / 100);
    }

    /// <summary>Takes over what a command of a script brings, unless the owner is lucky. The strength says how much harm each second does.</summary>
    public void Take(ScriptCommand command, Actor by, long strength, double now)
    {
        if (!IsKnown(command.Word))
            return;
        var isCondition = Conditions.ContainsKey(command.Word);
        if (isCondition && (owner.IsSteadfast && command.Word != Poison
            || 100 * owner.Field.Server.Random.NextDouble() >= command.Number(0) * (1 - Resistance(command.Word))))
            return;
        var (value, seconds) = command.Word == Regeneration ? (0, command.Number(0)) : (command.Number(0), command.Number(1));
        running[command.Word] = new(now + seconds, value, by, Math.Max(strength, 1), now + TickTime);
        Show(command.Word, now, isOver: false);
    }

    float Resistance(string condition) => owner is not Player { Bonuses: var bonuses } ? 0 : condition switch
    {
        "stun" => bonuses.addStunResistRate,
        Sleep => bonuses.addSleepResistRate,
        "stop" => bonuses.addStopResistRate,
        "silence" => bonuses.addSilenceResistRate,
        Poison => bonuses.addPoisonResistRate,
        _ => 0,
    };

    /// <summary>Somebody who is hurt wakes up.</summary>
    public void Wake(double now) => End(Sleep, now);

    public void Clear(double now)
    {
        foreach (var word in running.Keys.ToArray())
            End(word, now);
    }

    public void Tick(double now)
    {
        if (running.Count == 0)
            return;
        foreach (var (word, entry) in running.ToArray())
        {
            if (now >= entry.End)
                End(word, now);
            else if (now >= entry.Next)
            {
                running[word] = entry with { Next = entry.Next + TickTime };
                Feel(word, entry);
            }
            if (!owner.IsAlive)
                return;
        }
    }

    /// <summary>Tells somebody who sees the owner for the first time.</summary>
    public void Introduce(Session session, double now)
    {
        if (running.Count == 0)
            return;
        session.Send(ConditionNews(now));
        session.Send(ValueNews(now));
    }

    void Feel(string word, Entry entry)
    {
        if (word == Poison && !entry.By.HasLeft && entry.By.MayHurt(owner))
            Wounds.Strike(entry.By, owner, owner is Player ? Math.Min(entry.Strength, owner.Hp - 1) : entry.Strength);
        else if (word == Regeneration && owner is Player player)
            Wounds.Heal(entry.By, player, entry.Strength);
    }

    void End(string word, double now)
    {
        if (running.Remove(word))
            Show(word, now, isOver: true);
    }

    void Show(string word, double now, bool isOver)
    {
        owner.Field.Show(owner, owner, Conditions.ContainsKey(word) ? ConditionNews(now) : ValueNews(now));
        if (owner is not Player player)
            return;
        player.Reckon();
        if (Values.TryGetValue(word, out var icon))
            player.Session.Send(new CommandPacket(isOver ? "resetBuff" : Share(word) < 0 ? "setDebuff" : "setBuff", (int)player.Seat, (int)icon));
    }

    sealed record Entry(double End, float Value, Actor By, long Strength, double Next);
}
