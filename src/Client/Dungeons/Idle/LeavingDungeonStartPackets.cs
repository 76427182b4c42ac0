/// <summary>Starts an idle run: a helper fights in a dungeon for the player, for the given number of seconds.</summary>
public sealed class LeavingDungeonStartRequestPacket(int dungeon_id, int leaving_time) : RequestPacket
{
    public int dungeon_id = dungeon_id;
    public int leaving_time = leaving_time;

    public override void Body(Codec c)
    {
        c.I32(ref dungeon_id);
        c.I32(ref leaving_time);
    }
}

public sealed class LeavingDungeonStartResponsePacket : ResultResponsePacket;
