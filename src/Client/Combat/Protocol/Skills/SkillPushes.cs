/*
 * Connects skill, trap, buff and condition messages to the characters and systems that act on
 * them. Registration runs once at module load; later, each handler finds its character by seat and
 * passes the packet's data on. Messages about approaching, casting or invoking a skill go through
 * FindActor, which also gets the position and two flags, while state messages look up the seat
 * directly. If no character is found, the message is dropped.
 */
using System.Runtime.CompilerServices;
using static NetManager;
using static PacketType;

/// <summary>
/// Handles the server's messages about skills of other characters, and about buffs and status conditions of all characters.
/// </summary>
static class SkillPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        // These calls register only the packet classes; the handlers are attached below. The
        // classes for approaching, casting and invoking are registered in SkillPackets, so they
        // are missing from this block.
        PacketRegistry.AddReply<SkillBoostStopNoticePacket>(PACKET_TYPE_SKILLBOOST_STOP_NOTICE);
        PacketRegistry.AddReply<LongTimeSkillInfoPacket>(PACKET_TYPE_LONGTIMESKILLINFO);
        PacketRegistry.AddReply<AutoHuntStatusNotice>(PACKET_TYPE_AUTO_HUNT_STATUS_NOTICE);
        PacketRegistry.AddReply<CharConditionPacket>(PACKET_TYPE_CHRCOND);
        PacketRegistry.AddReply<CharBufPacket>(PACKET_TYPE_CHRBUF);
        PacketRegistry.AddReply<CharBufMinimumPacket>(PACKET_TYPE_CHRBUF_MIN);

        PacketRegistry.AddReply<TrapInfoResponsePacket>(PACKET_TYPE_TRAP_KBN);

        AddSystemPacket<AdjustMoveResponsePacket>(PACKET_TYPE_ADJUSTMOVE,
            way => Actor(way)?.SetAdjustMove(way.inPos, way.inTarget, way.inSkillID, way.targetPostSelected));
        AddSystemPacket<CastSpellResponsePacket>(PACKET_TYPE_CASTSPELL,
            cast =>
            {
                // Unlike the one-line handlers, this one needs the actor twice, so it leaves early
                // if there is none.
                if (Actor(cast) is not { } actor)
                    return;
                actor.SetCastSpell(cast.inPos, cast.inTarget, cast.inSkillID, cast.targetPostSelected);
                // Also reports the caster and the target position to the player's foes object,
                // which the approach handler above does not do.
                PlayerController.inst.foes.NoteAim(actor, cast.inTarget);
            });
        AddSystemPacket<InvokeSkillResponsePacket>(PACKET_TYPE_INVOKESKILL,
            skill => Invoke(skill, skill.force_prefer, skill.ignore_range, targetPostSelected: false, direction: default));
        // This message carries neither of the two lookup flags, so both are passed as false. The
        // direction comes from the packet, whereas the plain invocation above passes a default
        // vector.
        AddSystemPacket<InvokeSkillWithDirectionResponsePacket>(PACKET_TYPE_INVOKESKILL_WITH_DIRECTION,
            skill => Invoke(skill, force_prefer: false, ignore_range: false, skill.targetPostSelected, skill.direction));
        AddSystemPacket<AutoHuntStatusNotice>(PACKET_TYPE_AUTO_HUNT_STATUS_NOTICE, notice => Sitting(notice.target_seat_no)?.ShowAutoIcon(notice.autohunt_status != 0));
        AddSystemPacket<LongTimeSkillInfoPacket>(PACKET_TYPE_LONGTIMESKILLINFO, packet => Sitting(packet.seatNo)?.SetLogTimeSkill(packet));
        // Traps are not looked up by seat; the whole array goes to the collision manager in one
        // call.
        AddSystemPacket<TrapInfoResponsePacket>(PACKET_TYPE_TRAP_KBN, packet => CommonApi.AddTrapCollisions(GameSystem.inst.attackCollisionManager, packet.trapInfoS!));
        AddSystemPacket<CharConditionPacket>(PACKET_TYPE_CHRCOND, packet => Sitting(packet.seatNo)?.SetCondition(packet));
        AddSystemPacket<CharBufPacket>(PACKET_TYPE_CHRBUF, packet => Sitting(packet.seatNo)?.SetBuf(packet));
        AddSystemPacket<CharBufMinimumPacket>(PACKET_TYPE_CHRBUF_MIN, packet => Sitting(packet.seatNo)?.SetBuf(packet));
        // The notice's content is ignored. The boost list is requested again, and
        // SkillBoostExec.Apply is handed over to process it.
        AddSystemPacket<SkillBoostStopNoticePacket>(PACKET_TYPE_SKILLBOOST_STOP_NOTICE,
            _ => SkillBoostExec.TransfergetSkillBoostInfoList(SkillBoostExec.Apply));
    }

    /// <summary>
    /// Serves both approach and cast messages, since they share SkillApproachPacket and its flags.
    /// </summary>
    static FieldPlayerController? Actor(SkillApproachPacket approach) =>
        inst.FindActor(approach.inSeatNumber, approach.inPos, approach.force_prefer, approach.ignore_range);

    /// <summary>
    /// Returns null if no character has the seat; the callers use ?. and so skip the message.
    /// </summary>
    static FieldPlayerController? Sitting(SeatNo seat) => FieldPlayerManager.inst.GetFieldPlayerBySeatId(seat);

    /// <summary>
    /// Takes the flags and direction as parameters because SkillInvocationPacket does not declare
    /// them; each handler supplies what its own message has.
    /// </summary>
    static void Invoke(SkillInvocationPacket skill, bool force_prefer, bool ignore_range, bool targetPostSelected, Vector3 direction)
    {
        if (inst.FindActor(skill.inSeatNumber, skill.inPos, force_prefer, ignore_range) is not { } actor)
            return;
        // The player's own character takes only the skill ID, through addInteruptSkill; position,
        // target and direction are used just for other characters.
        if (actor is PlayerController own)
            own.addInteruptSkill(skill.inSkillID);
        else
            actor.SetInvokeSkill(skill.inSkillID, targetPostSelected, skill.inPos, skill.inTarget, direction);
    }
}
