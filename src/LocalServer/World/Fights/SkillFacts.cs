namespace LocalServer;

/// <summary>One area in which a skill hits, with all positions where it appears and its largest distance from the user.</summary>
public sealed record Blow(AttackCollisionElement Area, AttackCollisionGroupElement[] Places, Volley Volley, float Reach, float Start);

/// <summary>
/// Limits that several areas of a skill have in common: the maximum number of hits on the same target, and the number of hits after which
/// all areas end (0 for no limit).
/// </summary>
public sealed class Volley(int most, int last)
{
    public int Most => most;

    public bool IsSpent(int hits) => last > 0 && hits >= last;

    public Volley With(Volley other) => new(most + other.Most, last + other.Last);

    int Last => last;
}

/// <summary>A skill, with all values that are needed to check its hits.</summary>
public sealed class SkillFacts
{
    readonly Dictionary<long, Blow> _blows = [];

    public SkillFacts(SkillElement skill, GlobalResources tables)
    {
        Skill = skill;
        Script = ScriptCommand.Read(skill.script);
        Unknown = [.. Script.SelectMany(Afflictions.Unknown)];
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
            // The first area of a group decides how often all areas of the group can hit.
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

    /// <summary>Distance in metres by which the skill knocks its targets back.</summary>
    public float ThrowsBack { get; }

    /// <summary>Recipe ID of the item that the skill crafts; 0 for none.</summary>
    public int Makes { get; }

    /// <summary>ID of the creature into which the skill transforms its user, and the seconds for which this lasts; 0 for none.</summary>
    public int Shape { get; }
    public float ShapeTime { get; }

    /// <summary>Distance in metres by which the skill moves a monster forward; distance by which it moves a player.</summary>
    public float Rush { get; }
    public float Dash { get; }

    /// <summary>Monster ID and number of the helpers that the skill summons; 0 for none.</summary>
    public int Calls { get; }
    public int CallCount { get; }

    /// <summary>Maximum percentage of health at which a monster uses the skill.</summary>
    public float Below { get; }

    /// <summary>Text that a monster says when it uses the skill for the first time.</summary>
    public Words Line { get; }

    /// <summary>Whether a monster uses the skill when it is defeated, and the visual effect that is shown then.</summary>
    public bool IsFarewell { get; }
    public string Effect { get; }

    /// <summary>Further effects on targets, in addition to damage.</summary>
    public ScriptCommand[] Script { get; }

    /// <summary>Words of the script that have no effect, such as misspelled ones.</summary>
    public HashSet<string> Unknown { get; }

    /// <summary>Seconds for which the skill can hit after it takes effect.</summary>
    public float Duration { get; private set; }

    /// <summary>The first area that does damage; null if the skill does none.</summary>
    public Blow? Hurting => _blows.Values.FirstOrDefault(blow => blow.Area.isDamageSkill);

    public Blow? Find(long area) => _blows.GetValueOrDefault(area);

    ScriptCommand? Find(string word)
    {
        Unknown.Remove(word);
        return Array.Find(Script, command => command.Word == word);
    }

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
            // The same area may appear several times at different positions.
            places = [.. before.Places, volume];
            reach = Math.Max(before.Reach, reach);
            start = before.Start;
            volley = before.Volley == volley ? volley : before.Volley.With(volley);
        }
        _blows[volume.hit_area_no] = new(area, places, volley, reach, start);
    }
}
