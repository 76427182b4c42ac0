namespace LocalServer;

/// <summary>A volume of a skill, with all places where it comes to be, and how far away somebody can be whom it hits.</summary>
public sealed record Blow(AttackCollisionElement Area, AttackCollisionGroupElement[] Places, Volley Volley, float Reach, float Start);

/// <summary>Volumes that share whom they have hit: how often they hit the same target, and how many hits end them; 0 for any number.</summary>
public sealed class Volley(int most, int last)
{
    public int Most => most;

    public bool IsSpent(int hits) => last > 0 && hits >= last;

    public Volley With(Volley other) => new(most + other.Most, last + other.Last);

    int Last => last;
}

/// <summary>A skill with all that its hits are judged by.</summary>
public sealed class SkillFacts
{
    readonly Dictionary<long, Blow> _blows = [];

    public SkillFacts(SkillElement skill, GlobalResources tables)
    {
        Skill = skill;
        Script = ScriptCommand.Read(skill.script);
        ThrowsBack = Number("blow");
        Rush = Number("rush");
        Makes = (int)Number("create");
        Shape = (int)Number("transform");
        ShapeTime = Number("transform", 1);
        Calls = (int)Number("call");
        CallCount = (int)Number("call", 1);
        Below = Find("below") is null ? 100 : Number("below");
        Line = new(Find("say")?.Text ?? "", Find("say-ja")?.Text ?? Find("say")?.Text ?? "");
        IsFarewell = Find("farewell") is not null;
        var motion = tables.skillMotionData.Find(skill.skill_motion_nos[0]);
        Effect = motion?.invoke_effect_id ?? "";
        Dash = motion?.invoke_motion?.motionMoveElements.Sum(move => move.move_speed * move.move_move_time) ?? 0;
        foreach (var group in skill.hit_group_no.Where(group => group > 0))
        {
            var volumes = tables.attackCollisionGroupData.Find(group);
            // The first one's rules hold for all.
            var rules = volumes.Count > 0 ? tables.attackCollisionData.Find(volumes[0].hit_area_no) : null;
            var volley = new Volley(Math.Max(rules?.multistage_damage_count ?? 1, (byte)1), rules is { hit_target_vanish: true } ? 1 : 0);
            foreach (var volume in volumes)
            {
                if (tables.attackCollisionData.Find(volume.hit_area_no) is { } area)
                    Add(volume, area, volley);
            }
        }
    }

    public SkillElement Skill { get; }
    public int No => Skill.skill_no;

    /// <summary>How many metres it throws back whom it hits.</summary>
    public float ThrowsBack { get; }

    /// <summary>The recipe by which it makes something; 0 when it does not.</summary>
    public int Makes { get; }

    /// <summary>As what its user goes about afterwards, and for how many seconds; 0 for itself.</summary>
    public int Shape { get; }
    public float ShapeTime { get; }

    /// <summary>How many metres it carries a monster forward, and a player.</summary>
    public float Rush { get; }
    public float Dash { get; }

    /// <summary>Which monster comes to help, and how many of them; 0 for none.</summary>
    public int Calls { get; }
    public int CallCount { get; }

    /// <summary>A monster uses it when so many percent of its life are left, or fewer.</summary>
    public float Below { get; }

    /// <summary>What a monster says the first time.</summary>
    public Words Line { get; }

    /// <summary>Whether it is the last thing that a monster does, and what is seen then.</summary>
    public bool IsFarewell { get; }
    public string Effect { get; }

    /// <summary>What it does to its targets, beside the damage.</summary>
    public ScriptCommand[] Script { get; }

    /// <summary>For how long it can hit after it took effect.</summary>
    public float Duration { get; private set; }

    /// <summary>The volume that hurts whom it meets; none when the skill does something else.</summary>
    public Blow? Hurting => _blows.Values.FirstOrDefault(blow => blow.Area.isDamageSkill);

    public Blow? Find(long area) => _blows.GetValueOrDefault(area);

    ScriptCommand? Find(string word) => Array.Find(Script, command => command.Word == word);

    float Number(string word, int index = 0) => Find(word)?.Number(index) ?? 0;

    void Add(AttackCollisionGroupElement volume, AttackCollisionElement area, Volley volley)
    {
        var end = area.judgement_start_time + area.judgement_exist_time;
        Duration = Math.Max(Duration, volume.hit_start_time + end);
        var reach = volume.getPosition().Length() + area.shape_radius + area.shape_length + volume.move_speed * end + Rush;
        if (volume.base_position != AttackCollisionGroupElement.BASE_POSITION_OWN)
            reach += Skill.adjustment_length;
        var start = volume.hit_start_time + area.judgement_start_time;
        AttackCollisionGroupElement[] places = [volume];
        if (_blows.GetValueOrDefault(volume.hit_area_no) is { } before)
        {
            // The same volume comes several times, each at another place.
            places = [.. before.Places, volume];
            reach = Math.Max(before.Reach, reach);
            start = before.Start;
            volley = before.Volley == volley ? volley : before.Volley.With(volley);
        }
        _blows[volume.hit_area_no] = new(area, places, volley, reach, start);
    }
}
