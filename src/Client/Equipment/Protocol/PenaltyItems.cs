/// <summary>
/// Carries the messages for penalty items: an empty request is answered with item numbers and
/// needed amounts, and a payment names the stacks to give up and the PenaltyType they are for. The
/// order of calls in each Body is the message layout.
/// </summary>
public sealed class PenaltyItemGetInfoRequestPacket : EmptyRequestPacket;

/// <summary>Items that the account must hand in as a penalty.</summary>
public sealed class PenaltyItemGetInfoResponsePacket : ResponsePacket
{
    public PenaltyItemInfo[]? penalty_item_infoS = [];

    /// <summary>
    /// Sent as a 32-bit number, so the values must not change.
    /// </summary>
    public enum PenaltyType { Delivery = 0, Upgrade = 1 }

    public struct PenaltyItemInfo
    {
        public PenaltyType penaltyType;
        public int item_no;
        public long need_item_amount;
    }

    public override void Body(Codec c)
    {
        c.List32(ref penalty_item_infoS, (c, ref info) =>
        {
            c.I32(ref info.item_no);
            c.I64(ref info.need_item_amount);
        });
        // The types follow as a second run after all number and amount pairs, in the same order.
        // If the message ends before them, penaltyType stays 0, which is Delivery.
        if (c.More())
            c.Each(penalty_item_infoS, (c, ref info) => c.I32(ref info.penaltyType));
    }
}

/// <summary>Request to hand in penalty items.</summary>
public sealed class PenaltyItemPayRequestPacket(AmountStackInfo[] costs, PenaltyItemGetInfoResponsePacket.PenaltyType penaltyType) : RequestPacket
{
    public AmountStackInfo[]? costs = costs;
    public PenaltyItemGetInfoResponsePacket.PenaltyType penaltyType = penaltyType;

    public override void Body(Codec c)
    {
        c.List32(ref costs, ItemGrowthRequest.Cost);
        c.I32(ref penaltyType);
    }
}

public sealed class PenaltyItemPayResponsePacket : ResultResponsePacket;
