/*
 * Handles the server's notices that a character takes on another shape or returns to its own.
 * Register runs when the module is initialized and ties both packet types to handlers. Each
 * handler finds the character through Find and starts or ends the transformation; a notice about a
 * character that is not found has no effect.
 */
using System.Runtime.CompilerServices;
using static NetManager;
using static PacketType;

/// <summary>Reports that a character transforms into another shape, or back.</summary>
public abstract class TransformPacket : ResponsePacket
{
    public int result, character_no, transform_id;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref character_no);
        c.I32(ref transform_id);
    }
}

public sealed class ChrTransformResponsePacket : TransformPacket;
public sealed class ChrCancelTransformResponsePacket : TransformPacket;

static class TransformPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        AddSystemPacket<ChrTransformResponsePacket>(PACKET_TYPE_TRANSFORM_SKILL_NOTIFY, change => Find(change)?.StartSummonerTransform(change.transform_id));
        AddSystemPacket<ChrCancelTransformResponsePacket>(PACKET_TYPE_CANCEL_TRANSFORM_NOTIFY, change =>
        {
            // The pattern also rejects null, and a character that is not transformed is left
            // alone.
            if (Find(change) is { isTransformed: true } character)
                character.EndSummonerTransform();
        });
        PacketRegistry.AddReply<ChrTransformResponsePacket>(PACKET_TYPE_TRANSFORM_SKILL_NOTIFY);
        PacketRegistry.AddReply<ChrCancelTransformResponsePacket>(PACKET_TYPE_CANCEL_TRANSFORM_NOTIFY);
    }

    /// <summary>
    /// Checks the player's own character first and only then looks among the others.
    /// </summary>
    static FieldPlayerController? Find(TransformPacket change) =>
        PlayerController.inst is { } own && own.playerNo == change.character_no ? own : SceneManager.opcManager.GetOPCByPlayerNo(change.character_no);
}
