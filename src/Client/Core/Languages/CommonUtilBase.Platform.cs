public partial class CommonUtilBase
{
    /// <summary>Always false: desktops are controlled with the mouse, even if they have a touch screen.</summary>
    public static bool IsTouchDevice => false;

    public static bool IsPubPlayer => true;
}
