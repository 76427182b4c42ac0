/// <summary>Reports that a character on the map has changed its equipment.</summary>
public sealed class EquipReloadResponse : ResponsePacket
{
    public SeatNo seatId;
    public int TopsItemNo, BottomsItemNo, CapsItemNo, Weapon1ItemNo, Weapon2ItemNo;
    public int avatarTopsItemNo, avatarBottomsItemNo, avatarCapsItemNo, avatarWeapon1ItemNo, avatarWeapon2ItemNo;

    /// <summary>IDs of the equipped accessories 1 to 8 and 11 to 17. There are no accessories 9 and 10.</summary>
    public readonly int[] AccessoryItemNo = new int[15];
    /// <summary>
    /// Costume accessories 1 to 8. Accessories 11 to 17 have no costume number here.
    /// </summary>
    public readonly int[] avatarAccessoryItemNo = new int[8];

    /// <summary>
    /// The calls follow the order of the message, which splits both accessory arrays: the first
    /// four of each come right after the main slots of their kind, and the rest follow at the end.
    /// Moving a call would shift all later numbers.
    /// </summary>
    public override void Body(Codec c)
    {
        // The seat ID travels in two parts that go into the same field.
        c.SeatNoLo(ref seatId);
        c.SeatNoHi(ref seatId);
        c.I32(ref TopsItemNo);
        c.I32(ref BottomsItemNo);
        c.I32(ref CapsItemNo);
        c.I32(ref Weapon1ItemNo);
        c.I32(ref Weapon2ItemNo);
        Numbers(c, AccessoryItemNo.AsSpan(0, 4));
        c.I32(ref avatarTopsItemNo);
        c.I32(ref avatarBottomsItemNo);
        c.I32(ref avatarCapsItemNo);
        c.I32(ref avatarWeapon1ItemNo);
        c.I32(ref avatarWeapon2ItemNo);
        Numbers(c, avatarAccessoryItemNo.AsSpan(0, 4));
        Numbers(c, AccessoryItemNo.AsSpan(4, 4));
        Numbers(c, avatarAccessoryItemNo.AsSpan(4));
        // Indexes 8 to 14, which are accessories 11 to 17.
        Numbers(c, AccessoryItemNo.AsSpan(8));
    }

    static void Numbers(Codec c, Span<int> numbers) => c.Each(numbers, (c, ref no) => c.I32(ref no));
}
