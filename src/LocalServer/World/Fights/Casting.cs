namespace LocalServer;

/// <summary>Lets players use skills, and shows the skills to all players who see them.</summary>
public sealed class Casting : Feature
{
    public Casting(Server server) : base(server)
    {
        OnPlayer<CastSpellRequestPacket>((player, cast) =>
        {
            if (player.IsAlive && Stands(player, cast) && server.Skills.CanUse(player, cast.outSkillNo))
                player.Field.Tell(player, new CastSpellResponsePacket
                {
                    inSeatNumber = player.Seat,
                    inSkillID = cast.outSkillNo,
                    inTarget = cast.outTarget,
                    inPos = player.Position,
                    targetPostSelected = cast.targetPostSelected,
                });
        });
        OnPlayer<InvokeSkillRequestPacket>((player, skill) =>
        {
            if (!Stands(player, skill))
                return;
            if (!server.Skills.CanUse(player, skill.outSkillNo) || server.Skills.Find(skill.outSkillNo) is not { } facts || !player.Invoke(facts, server.Time, skill.outTarget))
            {
                // Sends the actual status, because the client has already deducted the price of the refused skill.
                player.ShowStatus();
                return;
            }
            player.AimAt(skill.outTarget, facts, server.Time);
            // Announces the skill with this kind of message, because the simpler kind does not contain the target point.
            player.Field.Tell(player, new InvokeSkillWithDirectionResponsePacket
            {
                inSeatNumber = player.Seat,
                inSkillID = skill.outSkillNo,
                inTarget = skill.outTarget,
                inPos = player.Position,
                targetPostSelected = skill.targetPostSelected,
            });
            if (facts.Skill.skill_type == SkillElement.SKILL_TYPE_TRAP)
                player.Field.Lay(new(player, facts, skill.outTarget, server.Time), server.Time);
            else if (facts.Skill.skill_type == SkillElement.SKILL_TYPE_LONGTIME)
                player.LeaveBehind(facts.Skill, skill.outTarget, server.Time);
            if (facts.Shape > 0)
                player.TakeShape(facts.Shape, server.Time + facts.ShapeTime);
            if (facts.Makes > 0)
                Workshop.MakeBySkill(player, facts.Makes);
        });
    }

    // Turns a player who aims at a point towards that point.
    static bool Stands(Player player, SkillUseRequestPacket skill)
    {
        var way = (skill.outTarget - skill.outPos) with { Y = 0 };
        return Places.IsReal(skill.outTarget) && player.MoveTo(skill.outPos, way == Vector3.Zero ? player.Rotation : new(0, Actor.YawOf(way), 0));
    }
}
