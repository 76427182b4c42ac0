/// <summary>Points the arrow on a drawer's button in the direction in which the next press moves the drawer.</summary>
static class DrawerArrow
{
    public static void Mirror(this Image arrow, bool isMirrored) => arrow.Rect.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
}
