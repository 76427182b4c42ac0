using static PenaltyItemGetInfoResponsePacket;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Items that the character owes as a penalty. Until they are handed in, it may not make such items or upgrade gear.</summary>
    public List<Due> Dues = [];

    /// <summary>Whether the character owes a penalty of a kind, or for a certain item.</summary>
    public bool Owes(PenaltyType kind, int itemNo = 0) => Dues.Exists(due => due.Kind == kind && (itemNo == 0 || due.ItemNo == itemNo));
}

/// <summary>A penalty: a number of items to hand in, or an amount of experience that items would give as upgrade materials.</summary>
public sealed record Due(PenaltyType Kind, int ItemNo, long Amount);
