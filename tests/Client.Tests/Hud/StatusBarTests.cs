/// <summary>
/// Checks how the HUD draws player status and status effects. Tests write into the live player or
/// effect data, hand the status object over once through SetStatus, then read text and fill
/// amounts, with Step advancing the game where animation matters. Later writes to the same object
/// must show without a second SetStatus.
/// </summary>
public class StatusBarTests : HudTest
{
    Image Exp => Part<Image>("expImage");
    string Level => Part<Text>("lvText").Value;

    static void Grow(short level, long exp)
    {
        // Needed experience is fixed at 100, so 80 reads as a fill of 0.8.
        own.playerStatus.level = level;
        own.playerStatus.experience = exp;
        own.playerStatus.needExperience = 100;
        own.playerStatus.Inspection++;
    }

    [Fact]
    public void LevelUpFillsExperienceBarBeforeLevelChanges()
    {
        Grow(10, 80);
        screen.status.SetStatus(own.playerStatus);
        Assert.Equal(("10", 0.8f), (Level, Exp.FillAmount));
        // The bar runs on from 0.8 towards full while the text stays at 10, and only later settles
        // at level 11 with 20 / 100 = 0.2.
        Grow(11, 20);
        Step(5);
        Assert.Equal("10", Level);
        Assert.InRange(Exp.FillAmount, 0.81f, 0.99f);
        Step(300);
        Assert.Equal(("11", 0.2f), (Level, Exp.FillAmount));
    }

    [Fact]
    public void LostLevelIsShownImmediately()
    {
        Grow(11, 20);
        screen.status.SetStatus(own.playerStatus);
        Grow(3, 50);
        Assert.Equal(("3", 0.5f), (Level, Exp.FillAmount));
    }

    [Fact]
    public void ExperienceBarIsEmptyAtMaximumLevel()
    {
        own.playerStatus.maxHp = 0;
        own.playerStatus.experience = 5;
        // Zero divisors must give an empty bar, not a division result.
        own.playerStatus.needExperience = 0;
        screen.status.SetStatus(own.playerStatus);
        Assert.Equal((0, 0), (Exp.FillAmount, Part<Image>("hpImage").FillAmount));
    }

    [Fact]
    public void OnlyLatestTwelveStatusEffectsAreShown()
    {
        for (var id = 1; id <= 13; id++)
            game.statusEffectData.Add(id, id == 13 ? "nothing" : "StunIcon", false, 100);
        // Adding id 13 again must neither draw a second icon nor push out id 2, so ids 2 to 13
        // remain.
        game.statusEffectData.Add(13, "nothing", false, 100);
        Step();
        var shown = screen.statusEffect.Object.GetAllBelow<StatusEffectIconButton>(withInactive: false).Select(icon => icon.statusEffectInfo!.id);
        Assert.Equal(Enumerable.Range(2, 12), shown);
        game.statusEffectData.Clear();
        Step();
        Assert.Empty(screen.statusEffect.Object.GetAllBelow<StatusEffectIconButton>(withInactive: false));
    }
}
