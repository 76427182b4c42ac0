namespace LocalServer;

// Bosses talk while they fight, summon helpers, and use a last skill when they are defeated.
public sealed partial class Monster
{
    const float HelperDistance = 4;

    /// <summary>Skills that the monster has used in this fight.</summary>
    readonly HashSet<SkillFacts> _known = [];

    /// <summary>Uses the monster's last skill when it is defeated. All players in the map see it.</summary>
    public void TakeLeave()
    {
        if (Array.Find(_skills, skill => skill.IsFarewell) is not { } farewell)
            return;
        Say(farewell);
        foreach (var player in Field.Players)
            player.Session.Send(new CommandPacket("forceeffect", farewell.Effect, Position.X, Position.Y, Position.Z));
    }

    // Each text is said only once in a fight.
    void Say(SkillFacts skill)
    {
        if (!_known.Add(skill) || skill.Line.English.Length == 0)
            return;
        var name = Field.Server.Names.Of("Monsters", Kind.monster_no, 1, Kind.monster_jname);
        foreach (var player in Field.Players)
        {
            var language = player.Session.Account?.Language ?? "";
            player.Session.Send(new ChatResponsePacket
            {
                inSeatNumber = Seat, inName = name.In(language), inMessage = skill.Line.In(language), inChatType = ChatType.SAY,
            });
        }
    }

    // Helpers summoned earlier count, so that their number does not grow during a long fight.
    int MissingHelpers(SkillFacts skill) => skill.CallCount - Field.Monsters.Count(other => other.Leader == this && other.Kind.monster_no == skill.Calls);

    Vector3 PlaceOfHelper(int index, int count)
    {
        var angle = float.DegreesToRadians(Rotation.Y) + MathF.Tau * (index + 0.5f) / count;
        var place = Position + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * HelperDistance;
        return Field.OnGround(Field.IsOpen(place) ? place : Position);
    }
}
