namespace LocalServer;

/// <summary>A volume of a skill: how often it may hit the same target, how far away that can be, and how far apart those are that it hits.</summary>
public sealed record Blow(AttackCollisionElement Area, int Most, float Reach, float Breadth, float Start);

/// <summary>A skill with all that its hits are judged by.</summary>
public sealed class SkillFacts
{
    /// <summary>A volume may go with its owner, at running speed.</summary>
    const float RunningSpeed = 5;

    readonly Dictionary<long, Blow> blows = [];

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
        Effect = tables.skillMotionData.Find(skill.skill_motion_nos[0])?.invoke_effect_id ?? "";
        foreach (var volume in skill.hit_group_no.Where(group => group > 0).SelectMany(tables.attackCollisionGroupData.Find))
        {
            if (tables.attackCollisionData.Find(volume.hit_area_no) is { } area)
                Add(volume, area);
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

    /// <summary>How many metres it carries a monster forward.</summary>
    public float Rush { get; }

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
    public Blow? Hurting => blows.Values.FirstOrDefault(blow => blow.Area.isDamageSkill);

    public Blow? Find(long area) => blows.GetValueOrDefault(area);

    ScriptCommand? Find(string word) => Array.Find(Script, command => command.Word == word);

    float Number(string word, int index = 0) => Find(word)?.Number(index) ?? 0;

    void Add(AttackCollisionGroupElement volume, AttackCollisionElement area)
    {
        var end = area.judgement_start_time + area.judgement_exist_time;
        Duration = Math.Max(Duration, volume.hit_start_time + end);
        var reach = volume.getPosition().Length() + area.shape_radius + area.shape_length + volume.move_speed * end + Rush;
        if (volume.base_position != AttackCollisionGroupElement.BASE_POSITION_OWN)
            reach += Skill.adjustment_length;
        var breadth = 2 * area.shape_radius + area.shape_length + (volume.move_speed + RunningSpeed) * area.judgement_exist_time;
        var before = blows.GetValueOrDefault(volume.hit_area_no);
        if (before is not null)
            breadth = 2 * Math.Max(before.Reach, reach);
        blows[volume.hit_area_no] = new(area, Math.Max(area.multistage_damage_count, (byte)1) + (before?.Most ?? 0), Math.Max(reach, before?.Reach ?? 0), breadth,
            before?.Start ?? volume.hit_start_time + area.judgement_start_time);
    }
}
