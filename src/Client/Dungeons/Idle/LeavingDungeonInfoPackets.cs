public sealed class LeavingDungeonInfoRequestPacket : EmptyRequestPacket;

/// <summary>Dungeons that are open to the player for "While you sleep" runs.</summary>
public sealed class LeavingDungeonInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public DungeonInfo[]? dungeons = [];

    public struct DungeonInfo
    {
        public int release_dungeon_id;

        /// <summary>Whether a run has begun here whose rewards were not fetched yet.</summary>
        public bool exec_dungeon_flg;

        /// <summary>Seconds until the run is over.</summary>
        public int leaving_time;
        public int selected_leaving_time;
    }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref dungeons, (c, ref dungeon) =>
        {
            c.I32(ref dungeon.release_dungeon_id);
            c.Bool(ref dungeon.exec_dungeon_flg);
            c.I32(ref dungeon.leaving_time);
            c.I32(ref dungeon.selected_leaving_time);
        });
    }
}
