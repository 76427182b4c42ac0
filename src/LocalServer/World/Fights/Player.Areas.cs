namespace LocalServer;

// Skills that stay active at a position for a while. They are also shown to players who come later.
public sealed partial class Player
{
    readonly List<(SkillElement skill, Vector3 place, double end)> _areas = [];

    /// <summary>Records a skill that stays active at a position until it can be used again.</summary>
    public void LeaveBehind(SkillElement skill, Vector3 place, double now)
    {
        _areas.RemoveAll(area => area.skill == skill || area.end < now);
        _areas.Add((skill, place, now + skill.cool_time));
    }

    void IntroduceAreas(Session session, double now)
    {
        _areas.RemoveAll(area => area.end < now + 1);
        if (_areas.Count > 0)
            session.Send(new LongTimeSkillInfoPacket
            {
                seatNo = Seat,
                dataS = [.. _areas.Select(area => new FieldPlayerControllerInfo.LongTimeSkillInfo
                {
                    skillElemId = area.skill.skill_no, restTime = (long)(area.end - now), pos = area.place,
                })],
            });
        foreach (var trap in Field.TrapsOf(this))
            session.Send(trap.News(now));
    }
}
