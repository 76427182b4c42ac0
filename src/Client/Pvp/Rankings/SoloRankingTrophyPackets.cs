using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests the titles that a character has earned in rankings.</summary>
public sealed class SoloRankingTrophyInfoRequestPacket(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);

    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<SoloRankingTrophyInfoRequestPacket, SoloRankingTrophyInfoResponsePacket>(PACKET_TYPE_SOLO_RANKING_V2_TROPHY_INFO);
        PacketRegistry.Add<SoloRankingChangeTrophyRequestPacket, SoloRankingChangeTrophyResponsePacket>(PACKET_TYPE_SOLO_RANKING_V2_CHANGE_TROPHY);
    }
}

public sealed class SoloRankingTrophyInfoResponsePacket : ResponsePacket
{
    public int[]? trophyId = [];

    public override void Body(Codec c) => c.List32(ref trophyId, (c, ref id) => c.I32(ref id));
}

/// <summary>Chooses the title that is shown with the player's name; 0 for none.</summary>
public sealed class SoloRankingChangeTrophyRequestPacket(int trophy_id) : RequestPacket
{
    public int trophy_id = trophy_id;

    public override void Body(Codec c) => c.I32(ref trophy_id);
}

public sealed class SoloRankingChangeTrophyResponsePacket : ResultResponsePacket;
