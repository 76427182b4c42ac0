public partial class CommonUtilBase
{
    // Desktops are played with the mouse, whether or not their screen can be touched.
    public static bool IsTouchDevice => false;

    public static bool IsPubPlayer => true;
}
