/// <summary>Tells the client the temporary effects that raise or lower a character's stats.</summary>
public sealed class CharBufPacket : ResponsePacket
{
    /// <summary>
    /// Number of float values that the message still carries between move speed and attack speed
    /// but that have no field here: 18 * 4 = 72 bytes to pass over.
    /// </summary>
    const int OldValues = 18;

    public SeatNo seatNo;
    public ServerBufInfo info;

    public override void Body(Codec c)
    {
        // Only the low part of the seat number is transferred here. Rates handles the high part,
        // so seatNo is complete only after that call.
        c.SeatNoLo(ref seatNo);
        c.F32(ref info.speed_restTime);
        c.F32(ref info.speed_val);
        c.Skip(OldValues * sizeof(float));
        c.F32(ref info.attackSpeed_restTime);
        c.F32(ref info.attackSpeed_val);
        c.F32(ref info.castSpeed_restTime);
        c.F32(ref info.castSpeed_val);
        c.F32(ref info.coolSpeed_restTime);
        c.F32(ref info.coolSpeed_val);
        Hiding(c, ref info);
        Rates(c, ref info, ref seatNo);
    }

    internal static void Hiding(Codec c, ref ServerBufInfo info)
    {
        // When writing, the flag comes from the remaining time; when reading, the codec replaces
        // it. Without hiding, the flag is the whole block, and hide_walkRate keeps its earlier
        // value.
        var isHidden = info.hide_restTime != 0;
        c.Bool(ref isHidden);
        if (!isHidden)
        {
            info.hide_restTime = 0;
            return;
        }
        c.F32(ref info.hide_restTime);
        // The rate travels as a whole percentage: 0.456 becomes 46 and then 0.46, so the field is
        // rounded when writing too.
        var percent = (short)MathF.Round(info.hide_walkRate * 100);
        c.I16(ref percent);
        info.hide_walkRate = percent / 100f;
        c.Skip(2);
    }

    /// <summary>
    /// Takes the seat number as well, because its high part lies between the collision and weapon
    /// rates.
    /// </summary>
    internal static void Rates(Codec c, ref ServerBufInfo info, ref SeatNo seatNo)
    {
        c.F32(ref info.chargeSpeed_restTime);
        c.F32(ref info.chargeSpeed_val);
        c.F32(ref info.rangeRate_restTime);
        c.F32(ref info.rangeRate_val);
        c.F32(ref info.collisionRate_restTime);
        c.F32(ref info.collisionRate_val);
        c.SeatNoHi(ref seatNo);
        c.F32(ref info.weaponRate_restTime);
        c.F32(ref info.weaponRate_val);
        c.F32(ref info.armorRate_restTime);
        c.F32(ref info.armorRate_val);
        c.F32(ref info.regene_restTime);
    }
}

/// <summary>
/// Shorter message about the temporary effects of other characters. It contains only effects that can be seen, such as changed speeds.
/// </summary>
public sealed class CharBufMinimumPacket : ResponsePacket
{
    public SeatNo seatNo;
    public ServerBufInfo info;

    public override void Body(Codec c)
    {
        // Unlike CharBufPacket, this layout has no skipped block and no coolSpeed values; from the
        // hiding flag on, both are the same.
        c.SeatNoLo(ref seatNo);
        c.F32(ref info.speed_restTime);
        c.F32(ref info.speed_val);
        c.F32(ref info.attackSpeed_restTime);
        c.F32(ref info.attackSpeed_val);
        c.F32(ref info.castSpeed_restTime);
        c.F32(ref info.castSpeed_val);
        CharBufPacket.Hiding(c, ref info);
        CharBufPacket.Rates(c, ref info, ref seatNo);
    }
}
