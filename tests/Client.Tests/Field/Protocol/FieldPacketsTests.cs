/*
 * Checks the byte layout of field packets by reading hexadecimal strings into packets and
 * comparing their fields, and for the ferry request also by writing one. Numbers have their
 * highest byte first. A seat number is split: its low byte comes early and its high byte follows
 * later, so 03 and 02 give 0x203.
 */
using static PacketBytes;

public class FieldPacketsTests
{
    [Fact]
    public void ShortMovementMessageUsesTenthsOfMetre()
    {
        // Coordinates are signed 16-bit tenths: 007B is 123 and gives 12.3, FFD8 is -40 and gives
        // -4, and 1388 is 5000 and gives 500.
        var move = Read<MovePosShortResponsePacket>("03 007B FFD8 1388 02 00 01");
        Assert.Equal((new SeatNo(0x203), new Vector3(12.3f, -4, 500), false, true), (move.inSeatNumber, move.pos, move.ignore_range, move.force_prefer));
    }

    [Fact]
    public void LightMovementMessageContainsBothRotationAngles()
    {
        // Here the position consists of floats, but the angles are tenths of a degree: 0384 is 900
        // and gives 90, FFF6 is -10 and gives -1.
        var move = Read<MoveLightResponsePacket>("03 3F800000 40000000 40400000 0384 02 01 00 FFF6");
        Assert.Equal((new SeatNo(0x203), new Vector3(1, 2, 3), 90f, -1f, true), (move.inSeatNumber, move.inPos, move.inRotY, move.inRotX, move.ignore_range));
    }

    [Fact]
    public void AttackApproachMessageContainsSkillAndTarget()
    {
        var move = Read<AdjustMoveResponsePacket>("03 00000007 3F800000 00000000 00000000 40000000 00000000 00000000 02 01");
        Assert.Equal((new SeatNo(0x203), 7, Vector3.UnitX, 2 * Vector3.UnitX, true),
            (move.inSeatNumber, move.inSkillID, move.inTarget, move.inPos, move.targetPostSelected));
    }

    /// <summary>
    /// The longer forms append fields. Without the seat's high byte the seat is 3, with it 0x103. A
    /// trailing 32-bit team, 012C or 300, replaces the team byte 02.
    /// </summary>
    [Theory]
    [InlineData("01 02 03 000A 0014 FFF6", 3, 2)]
    [InlineData("01 02 03 000A 0014 FFF6 01", 0x103, 2)]
    [InlineData("01 02 03 000A 0014 FFF6 01 0000012C", 0x103, 300)]
    public void RadarMessagesOfAllVersionsAreRead(string bytes, int seat, int team)
    {
        var near = Assert.Single(Read<MapRadarResponsePacket>(bytes).dataS);
        Assert.Equal((new SeatNo(seat), team, new Vector3(1, 2, -1)), (near.seatNo, near.teamType, near.pos));
    }

    [Fact]
    public void FerryRequestContainsItemIdOnlyIfItemIsUsed()
    {
        Assert.Equal("00000005", Write(new MainTowerTransportRequest(5)));
        Assert.Equal(MainTowerTransportRequest.NoItem, Read<MainTowerTransportRequest>(PacketType.PACKET_TYPE_MAINTOWER_TRANSPORT, "00000005").item_uid);
        Assert.Equal(6, Read<MainTowerTransportRequest>(PacketType.PACKET_TYPE_MAINTOWER_TRANSPORT, "00000005 0000000000000006").item_uid);
    }
}
