using System.Diagnostics.CodeAnalysis;

namespace LocalServer;

// HP and SP of players: damage, the cost of skills, and recovery.
public sealed partial class Player
{
    /// <summary>
    /// Seconds by which a skill may arrive too early, because the delay of messages varies: on a long way, a lost packet delays all that
    /// follow it by almost a second. This does not allow more skills in the long run.
    /// </summary>
    const double Jitter = 1.2;

    const double RecoveryInterval = 3;

    /// <summary>Distance in metres within which a player counts as the target of an attack on a point.</summary>
    const float Nearness = 0.5f;

    /// <summary>Height in metres within which an attack on a point reaches a player who stands below it.</summary>
    const float Tallness = 1.5f;

    /// <summary>Seconds without being hit after which HP begin to recover.</summary>
    const double Peace = 8;

    /// <summary>Maximum factor for the speed of recovery, reached long after the last hit.</summary>
    const double MostHaste = 3;

    readonly Dictionary<int, double> _ready = [];
    double _busyUntil, _struck, _recovered;
    SkillElement? _last;
    (int power, float rank) _toldPower;
    ElementType? _toldElement;
    byte _toldLife;

    /// <summary>IDs of the items whose temporary effects were active at the last check.</summary>
    public int[] Blessed { get; set; } = [];

    /// <summary>ID of the skill on the shortcut bar that the player used last; 0 if none was used yet.</summary>
    public int LastOfBar { get; private set; }

    /// <summary>Time at which the character has last died in this map.</summary>
    public double FellAt { get; private set; } = double.NegativeInfinity;

    /// <summary>Status values as last sent to the client.</summary>
    public ChrStatResponsePacket Status { get; private set; }

    /// <summary>Sum of all bonuses.</summary>
    public BuffAffectInfo Bonuses { get; private set; }

    public override long Hp => Math.Min(Character.Hp ?? Status.inMaxHP, Status.inMaxHP);
    public override long MaxHp => Status.inMaxHP;
    public int Sp => Math.Min(Character.Sp ?? Status.inMaxSP, Status.inMaxSP);

    /// <summary>Kind of weapon in one of the player's hands.</summary>
    public ItemElement.NewItemSubKind Held(EquipListResponsePacket.EquipParts hand) =>
        Equipping.Worn(Character, hand, Session.Server)?.itemsubKind ?? ItemElement.NewItemSubKind.Non;

    /// <summary>Recalculates the player's status values, and sends them to the client.</summary>
    public void ShowStatus()
    {
        Recalculate();
        Status.inNowWeight = Bag.Weight;
        Session.Send(Status);
    }

    /// <summary>Recalculates the player's bonuses and status values.</summary>
    [MemberNotNull(nameof(Bonuses), nameof(Status))]
    public void Recalculate()
    {
        var server = Session.Server;
        Bonuses = server.Get<Bonuses>().Of(Character);
        var limits = Corrections.Of(Character, server);
        if (limits is { isLevel: true })
            Corrections.Level(Bonuses, Afflictions);
        if (limits is not null)
            Corrections.Limit(Bonuses, Character, limits);
        Status = Numbers.Of(Character, Bonuses, server);
        server.Get<Parties>().SyncLevel(this, Status);
        if (limits is not null)
            Corrections.Limit(Status, Character, limits);
        TellTraits();
        TellElement();
    }

    // Updates the player's appearance for others when the element of the gear changes, because a very strong element is shown beside the
    // name.
    void TellElement()
    {
        if (_toldElement is { } told && told != Status.equipElementTypeLv11Over)
            Looks.Renew(this);
        _toldElement = Status.equipElementTypeLv11Over;
    }

    /// <summary>Records that other players have just been told the player's current health.</summary>
    public void NoteToldLife() => _toldLife = HpPercent;

    // Tells other players when the health changes by recovery, food or a new level. Their health bar for this player changes, but no number
    // appears.
    void TellLife()
    {
        if (HpPercent == _toldLife)
            return;
        NoteToldLife();
        if (!IsAlive)
            return;
        var news = new HitSkillResponsePacket { inHitSeatNumber = Seat, inHitHpPercent = HpPercent, viewDamage = false, res_owner_seat_no = Seat };
        foreach (var other in Field.Players)
        {
            if (other != this && other.Sees(this))
                other.Session.Send(news);
        }
    }

    /// <summary>Tells the player how much the character's combat power has changed since the last time.</summary>
    public void TellPower()
    {
        var (power, rank) = _toldPower;
        _toldPower = (Status.inspection, Status.equipRank);
        if (power != Status.inspection)
            Session.Send(new InspectionNotifyResponsePacket
            {
                oldInspection = power, nowInspection = Status.inspection, oldEquipRank = rank, nowEquipRank = Status.equipRank,
            });
    }

    public void Hurt(long damage, double now)
    {
        SetHp(Hp - damage);
        _struck = now;
        if (!IsAlive)
            FellAt = now;
    }

    public void Heal(long hp) => SetHp(Hp + hp);

    /// <summary>Restores HP and SP completely.</summary>
    public void Refresh()
    {
        SetHp(MaxHp);
        SetSp(Status.inMaxSP);
        ShowStatus();
    }

    /// <summary>Uses a skill. Returns false if it comes too early, is too expensive or is prevented by a status effect.</summary>
    public bool Invoke(SkillFacts facts, double now, Vector3 aim = default)
    {
        var skill = facts.Skill;
        var cost = SkillElement.Cost(skill.consume_skill_point, Bonuses.addSpCost, Rounded(Bonuses.addSpCostRate));
        var speed = 1 + Bonuses.addAttackSpeedRate + Boost(facts, BuffExElement.BuffExEffectType.Skill_AtkSpeedUp) / 100;
        var free = Answers(skill) ? now : _busyUntil + Preparation(facts, speed);
        // Nobody sees players who are still loading, so they cannot fight either.
        if (!IsReady || !IsAlive || Afflictions.IsHelpless || now < free - Jitter
            || now < _ready.GetValueOrDefault(skill.skill_no) - Math.Max(Jitter, skill.cool_time / 4) || Sp < cost)
            return false;
        var item = Session.Server.Skills.OnBar(Character, facts.No);
        if (item != 0 && IsPrevented(item))
            return false;
        LastOfBar = item != 0 ? item : LastOfBar;
        Afflictions.Appear(now);
        _busyUntil = Math.Max(now, free) + skill.invoke_time / speed;
        _last = skill;
        Stay(_busyUntil);
        if (skill.cool_time > 0)
        {
            var rest = Session.Server.Tables.skillCoolTimeReduceExcludeData.IsExcludeSkill(item) ? skill.cool_time
                : Math.Max(skill.cool_time * (1 - Bonuses.addCoolTimeSpeedRate) - Boost(facts, BuffExElement.BuffExEffectType.Skill_CooltimeCutDown), 0);
            var rested = Math.Max(now, _ready.GetValueOrDefault(skill.skill_no)) + rest;
            foreach (var level in Session.Server.Skills.LevelsWith(skill))
                _ready[level] = rested;
        }
        SetSp(Sp - cost);
        // The server itself detects the hits of traps instead of the client reporting them, so a trap is not handled like other attacks.
        if (skill.skill_type != SkillElement.SKILL_TYPE_TRAP)
            Use(facts, aim, now);
        return true;
    }

    // Only effects that also prevent walking prevent dashes, apart from the effect against dashes.
    bool IsPrevented(int item) => item == Afflictions.Sealed
        || (Session.Server.Tables.skillItemData.Find(item) is { IsDashSkill: true } ? Afflictions.IsRooted || Afflictions.Has(Condition.SealedDash)
            : Afflictions.Holds(Hold.Skills));

    /// <summary>Finds the opponent at whom a skill is aimed, in case that opponent's client does not report the hit.</summary>
    public void AimAt(Vector3 place, SkillFacts facts, double now)
    {
        if (Field.IsBattle && FindUse(facts.No, now) is { } use
            && Field.Players.FirstOrDefault(other => MayHurt(other) && other.IsAt(place, now)) is { } opponent)
            Aim(use, opponent);
    }

    // Clients see where a player has jumped with a delay. If the player stands on the ground, an attack on a point high above hits nobody.
    bool IsAt(Vector3 place, double now) => ((Position - place) with { Y = 0 }).Length() < Nearness && (IsOffGround(now) || MathF.Abs(place.Y - Footing.Y) < Tallness);

    // Seconds that a skill needs before it can be used: spells have to be cast, and repeating the same skill requires a pause.
    double Preparation(SkillFacts facts, float speed) =>
        facts.Skill.spellcasting_time / (1 + Bonuses.addCastSpeedRate + Boost(facts, BuffExElement.BuffExEffectType.Skill_SpellSpeedUp) / 100)
        + (facts.Skill == _last ? _last.stiffen_time / speed : 0);

    // Whether a skill is the counter-attack that belongs to the blocking skill used last. It can follow at once.
    bool Answers(SkillElement skill) => skill.skill_id == _last?.derivation_skill_id
        && _last is { derivation_type: SkillElement.DERIVATION_TYPE_COUNTER_PHYSICAL or SkillElement.DERIVATION_TYPE_COUNTER_MAGIC };

    /// <summary>Revives the player at the current position, with a percentage of the maximum HP.</summary>
    public void Revive(int percent)
    {
        SetHp(Math.Max(MaxHp * percent / 100, 1));
        Shelter(Field.Server.Tables.constData.invincibleRevive);
        Field.Tell(this, new CommandPacket("revive", (int)Seat, percent));
    }

    public void SetSp(int sp)
    {
        Character.Sp = sp >= Status.inMaxSP ? null : Math.Max(sp, 0);
        IsUnsaved = true;
    }

    void SetHp(long hp)
    {
        Character.Hp = hp >= MaxHp ? null : (int)Math.Max(hp, 0);
        IsUnsaved = true;
    }

    void Recover(double now)
    {
        if (now - _recovered < RecoveryInterval)
            return;
        LastingSkills.Tick(this, Math.Min(now - _recovered, 2 * RecoveryInterval));
        _recovered = now;
        if (Hire.IsOver(this))
            Equipping.Show(this);
        if (Character.BookSkills.Count > 0)
            SkillBooks.Forget(this);
        if (Character.Blessings.Count > 0)
            Session.Server.Get<Blessings>().TellOfEnds(this);
        Recalculate();
        if (!IsAlive || Afflictions.Has(Condition.Sick) || Character.Hp is null && Character.Sp is null)
            return;
        // The longer the player was not hit, the faster HP recover. In rooms the speed does not increase, because running away would pay
        // off there.
        var haste = Field.Room is null ? Math.Min((now - _struck) / Peace, MostHaste) : 1;
        if (now - _struck > Peace)
            Heal((long)(MaxHp / 25 * haste));
        SetSp(Sp + Status.inMaxSP / 25);
        ShowStatus();
    }
}
