/// <summary>Turns the arrow on a drawer's button into the direction in which the next press moves the drawer.</summary>
static class DrawerArrow
{
    public static void Mirror(this Image arrow, bool isMirrored) => arrow.Rect.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
}
