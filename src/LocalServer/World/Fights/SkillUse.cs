using static AttackCollisionElement;
using static AttackCollisionGroupElement;

namespace LocalServer;

/// <summary>One use of a skill, with the targets that it has hit so far.</summary>
/// <param name="place">Position of the user.</param>
/// <param name="yaw">Direction in which the user looks, in degrees.</param>
/// <param name="aim">Target point.</param>
/// <param name="growth">Factor for the size of the skill's areas.</param>
public sealed class SkillUse(SkillFacts skill, double start, Vector3 place, float yaw, Vector3 aim, float growth)
{
    /// <summary>Seconds by which a client's report of a hit may be late and still count.</summary>
    const double Delay = 1;

    readonly Dictionary<(Actor target, Volley volley), int> _hits = [];

    public SkillFacts Skill => skill;
    public double End => Over + Delay;

    /// <summary>Time at which the skill's last area disappears.</summary>
    public double Over => start + skill.Duration;

    public bool HasHit(Actor target) => _hits.Keys.Any(hit => hit.target == target);

    /// <summary>Counts a hit; returns false if the target has already been hit as often as possible.</summary>
    public bool Count(Actor target, Blow blow)
    {
        var volley = blow.Volley;
        var count = _hits.GetValueOrDefault((target, volley)) + 1;
        if (count > volley.Most || target is Monster && volley.IsSpent(_hits.Where(hit => hit.Key.volley == volley).Sum(hit => hit.Value)))
            return false;
        _hits[(target, volley)] = count;
        return true;
    }

    /// <summary>Whether an area of the skill comes within this distance of a point, seen from above.</summary>
    public bool Meets(Blow blow, Vector3 point, float distance) =>
        Array.Exists(blow.Places, volume => Meets(volume, blow.Area, point with { Y = 0 }, distance));

    /// <summary>
    /// Whether an area of the skill meets a point on the screens of all players. Areas that follow their target do so only on the attacker's screen:
    /// on all others, they fly to the target point, and miss whoever steps aside.
    /// </summary>
    public bool MeetsForAll(Blow blow, Vector3 point, float distance) => Meets(blow, point, distance)
        && (!Array.Exists(blow.Places, volume => volume.move_type == MOVEMENT_TYPE_TARGET_HOMING)
            || Vector3.Distance(point with { Y = 0 }, aim with { Y = 0 }) < blow.Area.shape_radius * growth + distance);

    bool Meets(AttackCollisionGroupElement volume, AttackCollisionElement area, Vector3 point, float distance)
    {
        var from = volume.base_position switch
        {
            BASE_POSITION_FIELD => volume.getPosition(),
            BASE_POSITION_TARGET or BASE_POSITION_TARGET_CREATEPOS => aim + Turned(volume.getPosition(), yaw),
            _ => place + Turned(volume.getPosition(), yaw),
        } with { Y = 0 };
        var way = Turned(Vector3.UnitZ, yaw + volume.direction_horizontal);
        var length = area.shape_length * growth;
        if (area.shape_type == SHAPE_TYPE_CONE)
            return CommonUtilBase.HitTestConeSphere(point, distance, from, way, float.DegreesToRadians(area.shape_center_angle), length, out _);
        var flight = volume.move_speed * (area.judgement_start_time + area.judgement_exist_time);
        var radius = area.shape_radius * growth;
        if (volume.move_type == MOVEMENT_TYPE_TARGET_HOMING)
            return Vector3.Distance(point, from) < flight + radius + distance;
        // The user may move forward before the area appears, so the area's path is extended.
        var end = from + way * (flight + skill.Dash + (area.shape_type == SHAPE_TYPE_CYLINDER ? length : 0));
        return CommonUtilBase.HitTestCapsuleSphere(point, distance, from, end, radius);
    }

    static Vector3 Turned(Vector3 way, float yaw) => Vector3.Transform(way, Angles.Yaw(yaw));
}
