public sealed class LeavingDungeonInfoRequestPacket : EmptyRequestPacket;

/// <summary>Dungeons in which the player can start idle runs ("While you sleep").</summary>
public sealed class LeavingDungeonInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public DungeonInfo[]? dungeons = [];

    public struct DungeonInfo
    {
        public int release_dungeon_id;

        /// <summary>Whether an idle run was started in this dungeon and its rewards have not been claimed yet.</summary>
        public bool exec_dungeon_flg;

        /// <summary>Seconds until the idle run is finished.</summary>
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
