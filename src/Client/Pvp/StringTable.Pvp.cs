// What the sides of a battle are called that have no name of their own.
public static partial class StringTable
{
    public static string RedSide = "", BlueSide = "", GreenSide = "";
}
