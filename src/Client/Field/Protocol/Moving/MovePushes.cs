/*
 * Applies movement packets from the server to the characters on the map. The module initializer
 * only registers the handlers; each one runs later with a decoded packet and passes its seat
 * number and position to the NetManager. Packets that lack a position or a rotation pass null for
 * it.
 */
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Messages in which the server reports the movements of characters.</summary>
static class MovePushes
{
    /// <summary>
    /// Looked up at each use, so the handlers do not hold on to an instance from the time of
    /// registration.
    /// </summary>
    static NetManager net => NetManager.inst;

    [ModuleInitializer]
    internal static void Register()
    {
        // This packet has no force_prefer or ignore_range, so the call leaves them out.
        NetManager.AddSystemPacket<MoveDetailResponsePacket>(PACKET_TYPE_MOVE_DETAIL, move => net.MoveCharacter(move.inSeatNumber, move.inPos, move.inRot));
        NetManager.AddSystemPacket<MovePosShortResponsePacket>(PACKET_TYPE_MOVE_POS_SHORT,
            move => net.MoveCharacter(move.inSeatNumber, move.pos, null, move.force_prefer, move.ignore_range));
        // Passes only a rotation about the Y axis, and null as the position because the character
        // turns on the spot.
        NetManager.AddSystemPacket<MoveDirResponsePacket>(PACKET_TYPE_MOVE_DIR_Y,
            move => net.MoveCharacter(move.inSeatNumber, null, new(0, move.inRotY, 0), move.force_prefer, move.ignore_range));
        NetManager.AddSystemPacket<MoveLightResponsePacket>(PACKET_TYPE_MOVE_LIGHT,
            move => net.MoveCharacter(move.inSeatNumber, move.inPos, new(move.inRotX, move.inRotY, 0), move.force_prefer, move.ignore_range));
        NetManager.AddSystemPacket<ForceWarpResponsePacket>(PACKET_TYPE_FORCE_WARP,
            warp => net.MoveCharacterImmediate(warp.inSeatNumber, warp.inPos, warp.force_prefer, warp.ignore_range));
        // If no actor is found for the seat number, the jump is ignored. The same applies to rolls
        // below.
        NetManager.AddSystemPacket<JumpResponsePacket>(PACKET_TYPE_JUMP,
            jump => net.FindActor(jump.inSeatNumber, jump.inPos, jump.force_prefer, jump.ignore_range)?.SetJumpFrom(jump.inPos, jump.inInputH, jump.inInputV));
        NetManager.AddSystemPacket<RollingResponsePacket>(PACKET_TYPE_ROLLING,
            roll => net.FindActor(roll.inSeatNumber, roll.inPos, roll.force_prefer, roll.ignore_range)?.SetRollingFrom(roll.inPos, roll.inRotation));
        NetManager.AddSystemPacket<ForceShowSessionResponse>(PACKET_TYPE_FORCE_CLIENT_SHOW_SESSION,
            shown => net.GetFieldPlayerCtrlWithRequest(shown.seatNo, shown.pos, shown.force_prefer, shown.ignore_range));
        NetManager.AddSystemPacket<MobfieldOutResponse>(PACKET_TYPE_MOBFIELDOUT, leaving =>
        {
            // The player's own character is not removed by this message. Without a player
            // controller, the character with the given seat is removed in any case.
            if (PlayerController.inst is not { } own || own.seatId != leaving.seatId)
                FieldPlayerManager.inst.Remove(leaving.seatId);
        });
    }
}
