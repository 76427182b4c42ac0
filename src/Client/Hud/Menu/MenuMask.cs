/// <summary>Lessons and guide lines say with one bit for each button of a row which of them may be pressed. The highest is the first.</summary>
static class MenuMask
{
    const int FirstBit = 7;

    public static void Apply(IReadOnlyList<MainMenuButton> buttons, int mask)
    {
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].tutorialMenuEnable = (mask >> (FirstBit - i) & 1) != 0;
    }
}
