/// <summary>
/// Masks with which the tutorial and the guide for beginners allow only some buttons of a row. Each bit stands for a button, the highest
/// bit for the first.
/// </summary>
static class MenuMask
{
    const int FirstBit = 7;

    public static void Apply(IReadOnlyList<MainMenuButton> buttons, int mask)
    {
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].tutorialMenuEnable = (mask >> (FirstBit - i) & 1) != 0;
    }
}
