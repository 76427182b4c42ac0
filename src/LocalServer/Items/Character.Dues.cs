using static PenaltyItemGetInfoResponsePacket;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Dues that the character has to hand in before it may go on making such items, or upgrading gear.</summary>
    public List<Due> Dues = [];

    /// <summary>Whether the character has dues of a kind, or for a certain item.</summary>
    public bool Owes(PenaltyType kind, int itemNo = 0) => Dues.Exists(due => due.Kind == kind && (itemNo == 0 || due.ItemNo == itemNo));
}

/// <summary>A number of items to hand in, or an amount of experience that items would give as materials for upgrades.</summary>
public sealed record Due(PenaltyType Kind, int ItemNo, long Amount);
