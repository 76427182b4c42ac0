public partial class CommonUtilBase
{
    /// <summary>Desktops are played with the mouse, whether or not their screen can be touched.</summary>
    public static bool IsTouchDevice => false;

    public static bool IsPubPlayer => true;
}
