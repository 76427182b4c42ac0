using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Moves the player to a quest room where help is needed. The position comes from the list of such rooms.</summary>
public sealed class ReliefMoveMapRequestPacket(int crossFieldNo, int baseFieldNo, int portNo, long room_uid) : RequestPacket
{
    public int crossFieldNo = crossFieldNo, baseFieldNo = baseFieldNo;
    public int portNo = portNo;
    public long room_uid = room_uid;

    public override void Body(Codec c)
    {
        c.I32(ref crossFieldNo);
        c.I32(ref baseFieldNo);
        c.I32(ref portNo);
        c.I64(ref room_uid);
    }
}

public sealed class ReliefMoveMapResponsePacket : ResultResponsePacket;

/// <summary>Tells the player that they could not join a room because its fight had already started.</summary>
public sealed class ReliefForcedMoveMapNoticeResponsePacket : ResultResponsePacket;

static class ReliefPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<ReliefMoveMapRequestPacket, ReliefMoveMapResponsePacket>(PACKET_TYPE_REFIEF_MOVE_MAP);
        PacketRegistry.AddReply<ReliefForcedMoveMapNoticeResponsePacket>(PACKET_TYPE_REFILE_FORCED_MOVE_MAP_NOTICE);
        NetManager.AddSystemPacket<ReliefForcedMoveMapNoticeResponsePacket>(PACKET_TYPE_REFILE_FORCED_MOVE_MAP_NOTICE, _ =>
            OkDialog.Tell(StringTable.TableData.ReliefFailureUI1, StringTable.TableData.ReliefFailureUI2));
    }
}
