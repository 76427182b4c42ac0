using static LocalServer.Change;
using static LocalServer.Condition;

namespace LocalServer;

/// <summary>What lies on somebody for a while: conditions, and values that are raised or lowered.</summary>
public sealed partial class Afflictions(Actor owner)
{
    const double TickTime = 1;

    /// <summary>How much frost slows down, and how much less of a healing arrives where it is kept out.</summary>
    const float Stiffness = 0.3f, Loss = 0.5f;

    readonly Dictionary<string, Entry> _running = [];

    /// <summary>What lasts longer than what has taken its place, and goes on afterwards.</summary>
    readonly Dictionary<string, Entry> _behind = [];

    public bool Has(string word) => _running.Count > 0 && _running.ContainsKey(word);

    /// <summary>Whether it can do nothing at all.</summary>
    public bool IsHelpless => Holds(Hold.Everything);
    public bool IsRooted => Holds(Hold.Walking);
    public bool IsBlind => Has(Blind) || Has(Flash);

    public bool Holds(Hold hold)
    {
        foreach (var word in _running.Keys)
        {
            if (Condition.All.TryGetValue(word, out var condition) && (condition.Holds & hold) == hold)
                return true;
        }
        return false;
    }

    /// <summary>The skill of the bar that is sealed; 0 for none.</summary>
    public int Sealed => _running.TryGetValue(SealedSkill, out var entry) ? entry.Skill : 0;

    /// <summary>How much a value is raised, as a share of it.</summary>
    public float Share(string word) => _running.TryGetValue(word, out var entry) ? entry.Value / 100 : 0;

    /// <summary>How much is left of a monster's defence, attack and pace.</summary>
    public float Defence(string word) => Math.Max(1 + Share(word) - Share(BrokenArmour), 0);
    public float Attack(string word) => Math.Max(1 + Share(word) - Share(BrokenWeapon), 0);
    public float Pace => Math.Max(1 + SpeedShare, 0.2f);

    /// <summary>How much of a healing arrives.</summary>
    public float Healing => Has(AntiHeal) ? 1 - Loss : 1;

    /// <summary>How much faster it walks.</summary>
    public float SpeedShare => Share(Speed) - (Has(Frostbite) ? Stiffness : 0);

    /// <summary>What it does to the sum of a player's bonuses.</summary>
    public void AddTo(BuffAffectInfo sum)
    {
        foreach (var (word, entry) in _running)
            Add(sum, word, entry.Value / 100);
        if (Has(Frostbite))
            sum.addMoveSpeedRate -= Stiffness;
    }

    /// <summary>Adds what a word raises, or lowers, to a sum of bonuses.</summary>
    public static void Add(BuffAffectInfo sum, string word, float share)
    {
        if (Change.All.TryGetValue(word, out var change))
            change.Add(sum, share);
    }

    /// <summary>The skills, as they lie on a bar, that have brought what is on it.</summary>
    public IEnumerable<int> Sources => _running.Values.Select(entry => entry.Source).Where(source => source > 0).Distinct();

    /// <summary>Takes over what a command of a script brings, unless the owner is lucky.</summary>
    /// <param name="command">The command.</param>
    /// <param name="by">Who brings it.</param>
    /// <param name="strength">How much harm, or good, each second does.</param>
    /// <param name="now">The server's time.</param>
    /// <param name="source">The skill of a bar that has brought it, if one has.</param>
    /// <param name="length">How many times as long as usual it lasts.</param>
    public void Take(ScriptCommand command, Actor by, long strength, double now, int source = 0, float length = 1)
    {
        if (command.Word == Remedy)
            Cure(command, now);
        else if (Condition.All.TryGetValue(command.Word, out var condition))
        {
            if (!Withstands(command, condition) && SkillFor(command.Word) is { } skill)
                Begin(command.Word, new(now + command.Number(1) * length, 0, by, Math.Max(strength, 1), now + TickTime, owner.Position, skill, source), now);
        }
        else if (Change.All.TryGetValue(command.Word, out var change))
        {
            var (value, seconds) = command.Word == Regeneration ? (0, command.Number(0)) : (command.Number(0), command.Number(1));
            if (Change.IsHarm(command.Word, value))
                value *= 1 - Resistance(change.Resistance);
            if (value != 0 || command.Word == Regeneration)
                Begin(command.Word, new(now + seconds * length, value, by, Math.Max(strength, 1), now + TickTime, owner.Position, 0, source), now);
        }
    }

    bool Withstands(ScriptCommand command, Condition condition) =>
        IsHarm(command.Word) && (Has(Protection) || owner.IsSteadfast && !Hurts(command.Word))
        || 100 * owner.Field.Server.Random.NextDouble() >= command.Number(0) * (1 - Resistance(condition.Resistance));

    // Of skills it is the last one that fails. Without a used one there is nothing to lose.
    int? SkillFor(string word)
    {
        if (word != SealedSkill)
            return 0;
        return owner is Player { LastOfBar: > 0 and var last } ? last : null;
    }

    float Resistance(Func<BuffAffectInfo, float>? of) => owner is Player player && of is not null ? Math.Clamp(of(player.Bonuses), 0, 1) : 0;

    /// <summary>Somebody who is hurt wakes up.</summary>
    public void Wake(double now) => End(Sleep, now);

    /// <summary>Striking ends hiding, however often somebody has hidden.</summary>
    public void Appear(double now)
    {
        _behind.Remove(Hiding);
        End(Hiding, now);
    }

    /// <summary>Whether a blow that would be the last one is not, this time.</summary>
    public bool Survives(double now)
    {
        var has = Has(Guts);
        End(Guts, now);
        return has;
    }

    public void Clear(double now)
    {
        _behind.Clear();
        foreach (var word in _running.Keys.ToArray())
            End(word, now);
    }

    public void Tick(double now)
    {
        if (_running.Count == 0)
            return;
        foreach (var (word, entry) in _running.ToArray())
        {
            // A wound may have ended it meanwhile.
            if (!_running.ContainsKey(word))
                continue;
            if (now >= entry.End)
            {
                End(word, now);
                if (word == Curse)
                    Hurt(entry, entry.Strength * 5);
            }
            else if (now >= entry.Next)
            {
                _running[word] = entry with { Next = entry.Next + TickTime, Place = owner.Position };
                Feel(word, entry);
            }
            if (!owner.IsAlive)
                return;
        }
    }

    void Feel(string word, Entry entry)
    {
        const float step = 0.5f;
        if (word is Poison or Shock || word == Bleeding && Vector3.Distance(owner.Position, entry.Place) > step)
            Hurt(entry, entry.Strength);
        else if (word == Frostbite)
            Hurt(entry, Math.Max(entry.Strength / 2, 1));
        else if (word == Regeneration && owner is Player player)
            Wounds.Heal(entry.By, player, entry.Strength);
    }

    // Nobody falls to it who could still drink something against it.
    void Hurt(Entry entry, long damage)
    {
        if (!entry.By.HasLeft && entry.By.MayHurt(owner))
            Wounds.Strike(entry.By, owner, owner is Player ? Math.Min(damage, owner.Hp - 1) : damage);
    }

    void Begin(string word, Entry entry, double now)
    {
        if (Lay(word, entry))
            Show(word, now, isOver: false);
    }

    // The weaker help of a friend takes nothing away, and neither does what slows down for a moment. The answer is whether it works now.
    bool Lay(string word, Entry entry)
    {
        if (_running.TryGetValue(word, out var running) && Change.All.ContainsKey(word))
        {
            var isWeaker = running.Power * entry.Power > 0 && MathF.Abs(running.Power) > MathF.Abs(entry.Power);
            var (first, second) = isWeaker ? (running, entry) : (entry, running);
            if (second.End > first.End && !(_behind.TryGetValue(word, out var waiting) && waiting.End > second.End))
                _behind[word] = second;
            if (isWeaker)
                return false;
        }
        _running[word] = entry;
        return true;
    }

    void End(string word, double now)
    {
        if (!_running.Remove(word))
            return;
        Show(word, now, isOver: true);
        if (_behind.Remove(word, out var next) && next.End > now)
            Begin(word, next, now);
    }

    /// <summary>Takes over what did its owner good on his last seat.</summary>
    public void GoOnAfter(Afflictions before, double now)
    {
        foreach (var (word, entry) in before._behind.Concat(before._running))
        {
            if (entry.End > now && !Condition.IsHarm(word) && !Change.IsHarm(word, entry.Value))
                Lay(word, entry with { By = owner, Next = now + TickTime, Place = owner.Position });
        }
    }

    sealed record Entry(double End, float Value, Actor By, long Strength, double Next, Vector3 Place, int Skill, int Source)
    {
        /// <summary>What tells the stronger of two. Some heal each second, and have no value.</summary>
        public float Power => Value != 0 ? Value : Strength;
    }

    // What clients hear of it: always all of it, since what is left out is over for them.

    /// <summary>Tells somebody who sees the owner for the first time.</summary>
    public void Introduce(Session session, double now)
    {
        if (_running.Count == 0)
            return;
        session.Send(ConditionNews(now));
        session.Send(ChangeNews(now));
    }

    /// <summary>Shows its owner the icons of all that runs.</summary>
    public void ShowIcons()
    {
        foreach (var word in _running.Keys)
            ShowIcon(word, isOver: false);
    }

    void ShowIcon(string word, bool isOver)
    {
        if (owner is Player player && Change.All.GetValueOrDefault(word)?.Icon is { } icon)
            player.Session.Send(new CommandPacket(isOver ? "resetBuff" : Change.IsHarm(word, Share(word)) ? "setDebuff" : "setBuff", (int)player.Seat, (int)icon));
    }

    void Show(string word, double now, bool isOver)
    {
        if (Condition.All.ContainsKey(word))
            owner.Field.Show(owner, owner, ConditionNews(now));
        if (Change.All.ContainsKey(word) || word == Frostbite)
            owner.Field.Show(owner, owner, ChangeNews(now));
        ShowIcon(word, isOver);
        // What is left of it has the last word about the icon.
        (owner as Player)?.Recalculate();
    }

    CharConditionPacket ConditionNews(double now)
    {
        var news = new CharConditionPacket { seatNo = owner.Seat };
        foreach (var (word, entry) in _running)
        {
            if (Condition.All.TryGetValue(word, out var condition))
                condition.Tells(ref news.info, (float)(entry.End - now));
        }
        if (Sealed > 0)
            news.info.restrictSkills = [new() { skillItemNo = Sealed, restTime = (float)(_running[SealedSkill].End - now) }];
        return news;
    }

    CharBufPacket ChangeNews(double now)
    {
        var news = new CharBufPacket { seatNo = owner.Seat };
        foreach (var (word, entry) in _running)
        {
            if (Change.All.TryGetValue(word, out var change))
                change.Tells?.Invoke(ref news.info, entry.Value / 100, (float)(entry.End - now));
        }
        // Clients know one speed, and frost has a part in it.
        if (_running.TryGetValue(Frostbite, out var frost))
        {
            news.info.speed_val = SpeedShare;
            news.info.speed_restTime = Math.Max(news.info.speed_restTime, (float)(frost.End - now));
        }
        return news;
    }
}
