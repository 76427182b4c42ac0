public static partial class StringTable
{
    public static string NoPictureFile = "";
}
