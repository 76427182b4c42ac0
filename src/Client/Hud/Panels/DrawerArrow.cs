/// <summary>The arrow on the button of a drawer turns to where the next press moves it.</summary>
static class DrawerArrow
{
    public static void Mirror(this Image arrow, bool isMirrored) => arrow.Rect.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
}
