public static partial class StringTable
{
    public static string GiftsBeginTomorrow = "";
}
