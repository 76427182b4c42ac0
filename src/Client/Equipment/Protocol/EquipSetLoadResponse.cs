/// <summary>Asks what belongs to a set of equipment.</summary>
public sealed class EquipSetLoadRequest(int setNo) : RequestPacket
{
    public int setNo = setNo;

    /// <summary>
    /// Creates a request for set 0. Body can still replace the number, because it passes the field
    /// by reference.
    /// </summary>
    public EquipSetLoadRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_EQUIP_SET_LOAD;

    public override void Body(Codec c) => c.I32(ref setNo);
}

/// <summary>The items of a set, by their single numbers.</summary>
public sealed class EquipSetLoadResponse : ResponsePacket
{
    /// <summary>
    /// These 18 IDs form the fixed head of the message. Body handles them without a check, so they
    /// must be present.
    /// </summary>
    public long topUID, bottomUID, headUID, rightWeaponUID, leftWeaponUID, accessory1UID, accessory2UID, accessory3UID,
        accessory4UID, avatarTopsUID, avatarBottomsUID, avatarCapsUID, avatarWeapon1UID, avatarWeapon2UID,
        avatarAccessory1UID, avatarAccessory2UID, avatarAccessory3UID, avatarAccessory4UID;
    /// <summary>
    /// From here on, the fields are grouped as they appear in the message, not by kind: accessory 5
    /// and job rings 1 to 3 are in this group, but job rings 4 and 5 and accessories 6 to 12 are in
    /// later ones. A group that is absent from a received message keeps its zeros.
    /// </summary>
    public long accessory5UID, jobRing1UID, jobRing2UID, jobRing3UID, avatarAccessory5UID, avatarAccessory6UID,
        avatarAccessory7UID, avatarAccessory8UID;
    public long pierce1UID, pierce2UID, necklace1UID, bracelet1UID, bracelet2UID, anklet1UID, anklet2UID;
    public long crown1UID, belt1UID;
    public long jobRing4UID, jobRing5UID;
    public long elementAssignUID;
    public long accessory6UID, accessory7UID, accessory8UID, accessory9UID, accessory10UID, accessory11UID,
        accessory12UID;
    /// <summary>
    /// Stays null if a received message ends before the name.
    /// </summary>
    public string? setName;

    public override void Body(Codec c)
    {
        c.I64(ref topUID);
        c.I64(ref bottomUID);
        c.I64(ref headUID);
        c.I64(ref rightWeaponUID);
        c.I64(ref leftWeaponUID);
        c.I64(ref accessory1UID);
        c.I64(ref accessory2UID);
        c.I64(ref accessory3UID);
        c.I64(ref accessory4UID);
        c.I64(ref avatarTopsUID);
        c.I64(ref avatarBottomsUID);
        c.I64(ref avatarCapsUID);
        c.I64(ref avatarWeapon1UID);
        c.I64(ref avatarWeapon2UID);
        c.I64(ref avatarAccessory1UID);
        c.I64(ref avatarAccessory2UID);
        c.I64(ref avatarAccessory3UID);
        c.I64(ref avatarAccessory4UID);
        // Each optional group has its own check but no tag, so only its position identifies it. A
        // group can be present only if all earlier ones are, and new fields belong at the end. For
        // example, a message with 26 IDs fills the head (18) and this group (8), and the later
        // groups are skipped.
        if (c.More())
        {
            c.I64(ref accessory5UID);
            c.I64(ref jobRing1UID);
            c.I64(ref jobRing2UID);
            c.I64(ref jobRing3UID);
            c.I64(ref avatarAccessory5UID);
            c.I64(ref avatarAccessory6UID);
            c.I64(ref avatarAccessory7UID);
            c.I64(ref avatarAccessory8UID);
        }
        if (c.More())
        {
            c.I64(ref pierce1UID);
            c.I64(ref pierce2UID);
            c.I64(ref necklace1UID);
            c.I64(ref bracelet1UID);
            c.I64(ref bracelet2UID);
            c.I64(ref anklet1UID);
            c.I64(ref anklet2UID);
        }
        if (c.More())
        {
            c.I64(ref crown1UID);
            c.I64(ref belt1UID);
        }
        if (c.More())
        {
            c.I64(ref jobRing4UID);
            c.I64(ref jobRing5UID);
        }
        if (c.More())
            c.I64(ref elementAssignUID);
        if (c.More())
        {
            c.I64(ref accessory6UID);
            c.I64(ref accessory7UID);
            c.I64(ref accessory8UID);
            c.I64(ref accessory9UID);
            c.I64(ref accessory10UID);
            c.I64(ref accessory11UID);
            c.I64(ref accessory12UID);
        }
        if (c.More())
            c.Str8(ref setName);
    }
}
