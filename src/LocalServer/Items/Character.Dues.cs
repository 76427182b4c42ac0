using static PenaltyItemGetInfoResponsePacket;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>What it has to hand in before it may go on making things of the same, or feed its equipment.</summary>
    public List<Due> Dues = [];

    /// <summary>Whether it owes anything of a kind, or a certain thing.</summary>
    public bool Owes(PenaltyType kind, int itemNo = 0) => Dues.Exists(due => due.Kind == kind && (itemNo == 0 || due.ItemNo == itemNo));
}

/// <summary>A number of things, or an amount of the experience that things give when they are fed.</summary>
public sealed record Due(PenaltyType Kind, int ItemNo, long Amount);
