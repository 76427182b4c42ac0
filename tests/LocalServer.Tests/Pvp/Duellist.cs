namespace LocalServer;

/// <summary>
/// A simulated player who fights another player as well as possible: with the strongest skills, from the greatest distance that they reach.
/// </summary>
sealed class Duellist : IDisposable
{
    const float Speed = 4.9f;
    const double Tick = 0.1, Tired = 0.6;
    const int Physical = 1, Healing = 3;

    readonly Fighter _fighter;
    readonly JobBalanceTests.Line _line;
    readonly List<Attack> _attacks;
    readonly SkillFacts[] _cures;
    readonly List<(double time, SkillFacts facts, int[] volumes)> _coming = [];
    readonly Dictionary<Attack, double> _rested = [];
    readonly Random _chance;
    double _free;
    int _blow;

    public Duellist(RunningServer running, Strength strength, int seed)
    {
        _line = JobBalanceTests.Lines[strength.Line];
        _chance = new(seed);
        _fighter = new(running, $"Rowan{seed}") { Arms = _line.Arms };
        JobBalanceTests.Raise(_fighter, _line, strength.JobIn(running.Server), strength.Level);
        if (strength.TakesOther)
            TakeOtherVariants();
        if (strength.Rank == Strength.LastRank)
            PutOnTheBest();
        _attacks = Attack.Of(running.Server, Player.Character);
        _cures = [.. running.Server.Skills.AtHand(Player.Character).Select(no => running.Server.Tables.skillItemData.Find(no)!)
            .Where(skill => skill.trigger == SkillItemElement.SkillTrigger.ACTIVE).Select(skill => running.Server.Skills.Facts(skill.charge0_normal_skill_id))
            .OfType<SkillFacts>().Where(facts => CureOf(facts) is not null)];
    }

    /// <summary>Share of attacks that miss, because the opponent moves.</summary>
    public double Clumsiness { get; init; } = 0.3;

    public Player Player => _fighter.OnServer;

    /// <summary>Damage of the hardest attack so far, as a share of the opponent's health.</summary>
    public double HardestBlow { get; private set; }

    public void Enter(Room room)
    {
        _fighter.Go(room);
        Player.ShowStatus();
    }

    public void Rest()
    {
        _coming.Clear();
        _rested.Clear();
        _free = 0;
        if (!Player.IsAlive)
            Travel.Raise(Player, 100);
        Player.Afflictions.Clear(Player.Field.Server.Time);
        Player.Heal(Player.MaxHp);
        Player.SetSp(int.MaxValue);
        _fighter.Hear();
    }

    /// <summary>Lets the player act for a tenth of a second.</summary>
    public void Act(Player other)
    {
        var player = Player;
        var now = Player.Field.Server.Time;
        Land(other, now);
        if (!player.IsAlive || !other.IsAlive || now < _free || player.Afflictions.IsHelpless)
            return;
        var distance = Vector3.Distance(player.Position, other.Position);
        if (player.Hp < player.MaxHp * Tired && Array.Find(_cures, cure => player.Invoke(cure, now)) is { } cured)
        {
            _free = now + TimeOf(cured);
            player.Field.Server.Get<Hits>().Help(player, player, cured, CureOf(cured)!);
            return;
        }
        foreach (var attack in _attacks.Where(attack => attack.CanReach(distance)))
        {
            if (!player.Invoke(attack.Facts, now))
                continue;
            _rested[attack] = now + attack.Facts.Skill.cool_time;
            Begin(attack.Facts, attack.Time, attack.Volumes, now);
            return;
        }
        // If a strong skill is ready, the player walks a few steps towards the opponent to use it.
        var isWaiting = _attacks.Exists(attack => !attack.CanReach(distance) && now >= _rested.GetValueOrDefault(attack) && player.Sp >= attack.Facts.Skill.consume_skill_point);
        if (distance <= _line.Arms.Range + 1 && !(isWaiting && !player.Afflictions.IsRooted))
        {
            var (skill, time) = _line.Arms.Blows[_blow++ % _line.Arms.Blows.Length];
            var facts = player.Field.Server.Skills.Find(skill)!;
            if (player.Invoke(facts, now))
                Begin(facts, time, [skill], now);
        }
        else if (!player.Afflictions.IsRooted)
        {
            var way = other.Position - player.Position;
            player.MoveTo(player.Position + way.Normalised() * (float)(Speed * Tick) * player.Afflictions.Pace, default);
        }
    }

    /// <summary>Receives the server's messages. This keeps the connection alive, because the server closes silent connections.</summary>
    public void Hear() => _fighter.Hear();

    public void Dispose() => _fighter.Dispose();

    void Begin(SkillFacts facts, double time, int[] volumes, double now)
    {
        _free = now + time;
        if (_chance.NextDouble() >= Clumsiness)
            _coming.Add((now + time / 2, facts, volumes));
    }

    void Land(Player other, double now)
    {
        foreach (var (_, facts, volumes) in _coming.FindAll(hit => hit.time <= now))
        {
            var before = other.Hp;
            foreach (var volume in volumes.Where(_ => Player.IsAlive && other.IsAlive))
                Player.Field.Server.Get<Hits>().Hurt(Player, other, facts, facts.Find(volume)!.Area, rate: 0);
            HardestBlow = Math.Max(HardestBlow, (double)(before - other.Hp) / other.MaxHp);
        }
        _coming.RemoveAll(hit => hit.time <= now);
    }

    AttackCollisionElement? CureOf(SkillFacts facts) => facts.Skill.hit_group_no.Where(group => group > 0)
        .SelectMany(Player.Field.Server.Tables.attackCollisionGroupData.Find).Select(volume => facts.Find(volume.hit_area_no)?.Area).FirstOrDefault(area => area is { isHealSkill: true });

    // Replaces the first variant of skills by the second one.
    void TakeOtherVariants()
    {
        var known = Player.Character.Skills;
        foreach (var variants in Player.Field.Server.Tables.skillItemData.values.Where(skill => skill.branchType.Length > 0)
            .GroupBy(skill => skill.precondition_skill_item_no[0]))
        {
            if (known.Remove(variants.First().skill_item_no))
                known.Add(variants.Last().skill_item_no);
        }
    }

    // Equips the gear for the most advanced jobs: the strongest weapon, and a ring that lends a skill of another job line.
    void PutOnTheBest()
    {
        var tables = Player.Field.Server.Tables;
        Player.Character.Achievements = [tables.constData.equipPlaceTrigger("EquipAccessoriesExpansion6TriggerQuestNo")];
        var weapon = tables.itemData.values.Where(item => item.itemsubKind == _line.Weapon && Equipping.IsFor(Player.Character.Job, item, Player.Field.Server))
            .MaxBy(item => item.itemLv)!;
        // The ring gives blades and archers an additional attack, and mages a healing skill.
        var wish = _line.Points.outINT > 0 ? Healing : Physical;
        var ring = tables.featureRingSkillData.values.First(lent => tables.skillItemData.Find(lent.skillItemNo)!.damageType == wish);
        foreach (var kind in new[] { weapon, tables.itemData.Find(ring.itemNo)! })
            JobBalanceTests.PutOn(_fighter, kind);
        Player.ShowStatus();
    }

    static double TimeOf(SkillFacts facts) => facts.Skill.spellcasting_time + facts.Skill.invoke_time + facts.Skill.stiffen_time;
}
