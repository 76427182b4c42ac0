using System.Globalization;

/// <summary>Network ID by which the server refers to a character, monster or NPC on the current map.</summary>
public record struct SeatNo(int seatNo)
{
    public int seatNo = seatNo;

    public static implicit operator SeatNo(int seatNo) => new(seatNo);
    public static implicit operator int(SeatNo seat) => seat.seatNo;
    public static SeatNo operator ++(SeatNo seat) => new(seat.seatNo + 1);
    public static SeatNo operator --(SeatNo seat) => new(seat.seatNo - 1);

    public override readonly string ToString() => seatNo.ToString(CultureInfo.InvariantCulture);
}
