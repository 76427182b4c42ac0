using static LocalServer.Change;
using static LocalServer.Condition;

namespace LocalServer;

/// <summary>Temporary status effects of a player or monster, such as poison, and temporary changes of its status values.</summary>
public sealed partial class Afflictions(Actor owner)
{
    const double TickTime = 1;

    /// <summary>
    /// Fraction by which the frost effect reduces speed; fraction of healing that is lost under the effect that weakens healing.
    /// </summary>
    const float Stiffness = 0.3f, Loss = 0.5f;

    readonly Dictionary<string, Entry> _running = [];

    /// <summary>
    /// Changes that are weaker than an active one of the same kind, but last longer. They take effect again when the stronger one ends.
    /// </summary>
    readonly Dictionary<string, Entry> _behind = [];

    public bool Has(string word) => _running.Count > 0 && _running.ContainsKey(word);

    /// <summary>Whether a status effect, such as sleep, prevents all actions.</summary>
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

    /// <summary>ID of the skill on the shortcut bar that currently cannot be used; 0 for none.</summary>
    public int Sealed => _running.TryGetValue(SealedSkill, out var entry) ? entry.Skill : 0;

    /// <summary>Temporary increase of a status value, as a fraction: 0.1 means 10%.</summary>
    public float Share(string word) => _running.TryGetValue(word, out var entry) ? entry.Value / 100 : 0;

    /// <summary>Factors by which status effects change a monster's defence, attack and speed.</summary>
    public float Defence(string word) => Math.Max(1 + Share(word) - Share(BrokenArmour), 0);
    public float Attack(string word) => Math.Max(1 + Share(word) - Share(BrokenWeapon), 0);
    public float Pace => Math.Max(1 + SpeedShare, 0.2f);

    /// <summary>Fraction of each healing that takes effect.</summary>
    public float Healing => Has(AntiHeal) ? 1 - Loss : 1;

    /// <summary>Temporary increase of the walking speed, as a fraction: 0.1 means 10%.</summary>
    public float SpeedShare => Share(Speed) - (Has(Frostbite) ? Stiffness : 0);

    /// <summary>Adds all temporary changes to the sum of a player's bonuses.</summary>
    public void AddTo(BuffAffectInfo sum)
    {
        foreach (var (word, entry) in _running)
            Add(sum, word, entry.Value / 100);
        if (Has(Frostbite))
            sum.addMoveSpeedRate -= Stiffness;
    }

    /// <summary>Adds one temporary change of a status value, such as 10% less attack, to the sum of a character's bonuses.</summary>
    public static void Add(BuffAffectInfo sum, string word, float share)
    {
        if (Change.All.TryGetValue(word, out var change))
            change.Add(sum, share);
    }

    /// <summary>IDs of the skills on the shortcut bars that have caused the current effects.</summary>
    public IEnumerable<int> Sources => _running.Values.Select(entry => entry.Source).Where(source => source > 0).Distinct();

    /// <summary>Whether a command of a script is a status effect or a change of values.</summary>
    public static bool Knows(string word) => Condition.All.ContainsKey(word) || Change.All.ContainsKey(word);

    /// <summary>Words of a command that should be status effects or changes of values, but are not.</summary>
    public static IEnumerable<string> Unknown(ScriptCommand command) =>
        (command.Word == Remedy ? command.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries) : [command.Word]).Where(word => !Knows(word));

    /// <summary>Applies a status effect or change of values from a script, unless the actor resists it.</summary>
    /// <param name="command">Command of the script.</param>
    /// <param name="by">Player or monster that causes it.</param>
    /// <param name="strength">Damage or healing per second.</param>
    /// <param name="now">Current time of the server.</param>
    /// <param name="source">ID of the skill on the shortcut bar that has caused it; 0 for none.</param>
    /// <param name="length">Factor for its usual duration.</param>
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

    // The effect that blocks a single skill applies to the skill used last. If no skill was used yet, it does nothing.
    int? SkillFor(string word)
    {
        if (word != SealedSkill)
            return 0;
        return owner is Player { LastOfBar: > 0 and var last } ? last : null;
    }

    float Resistance(Func<BuffAffectInfo, float>? of) => owner is Player player && of is not null ? Math.Clamp(of(player.Bonuses), 0, 1) : 0;

    /// <summary>Wakes the actor up because it was hurt.</summary>
    public void Wake(double now) => End(Sleep, now);

    /// <summary>Makes a hidden actor visible because it has attacked, even if several hiding effects are active.</summary>
    public void Appear(double now)
    {
        _behind.Remove(Hiding);
        End(Hiding, now);
    }

    /// <summary>Whether the actor survives a fatal hit thanks to an effect. The effect works only once.</summary>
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
            // Skips an effect that has just ended in this loop, because damage from an earlier effect can end others, such as sleep.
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

    // Damage from status effects never kills a player: at least 1 HP remains, so that there is always time for medicine.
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

    // A weaker change does not replace a stronger one. If it lasts longer, it takes effect afterwards. Returns whether the new change takes
    // effect now.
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

    /// <summary>Keeps the helpful effects that a player had in the previous map.</summary>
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
        /// <summary>
        /// Strength by which two effects are compared. Healing over time has no value of its own, so its amount per second is used.
        /// </summary>
        public float Power => Value != 0 ? Value : Strength;
    }

    // Messages to clients. They always list all effects, because clients end all effects that are missing.

    /// <summary>Describes all effects to a client that sees the actor for the first time.</summary>
    public void Introduce(Session session, double now)
    {
        if (_running.Count == 0)
            return;
        session.Send(ConditionNews(now));
        session.Send(ChangeNews(now));
    }

    /// <summary>Shows the icons of all active effects to the player.</summary>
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
        // Sends the remaining status values last, because clients use them to decide whether to keep showing the icon.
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
        // Clients know only one value for speed, so it includes the slowing effect of frost.
        if (_running.TryGetValue(Frostbite, out var frost))
        {
            news.info.speed_val = SpeedShare;
            news.info.speed_restTime = Math.Max(news.info.speed_restTime, (float)(frost.End - now));
        }
        return news;
    }
}
