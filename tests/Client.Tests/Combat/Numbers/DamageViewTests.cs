/// <summary>
/// Checks the text, colour, timing and number of the damage labels that DamageView shows over
/// characters. Hit hands a made-up hit message to the view, Wait advances the game in steps of 0.01
/// second, and Shown and Numbers read the labels active at that moment. A label appears only once
/// the game has been stepped, so each test waits between a hit and its checks.
/// </summary>
public class DamageViewTests : FieldTest
{
    const int Second = 102;
    readonly FieldPlayerController _monster;

    public DamageViewTests()
    {
        _monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(0, 0, 3));
        SceneManager.mobManager.AddNewMob(Second, 0, new(1, 0, 3));
        // Takes the main tag from the existing cameras so that the one added below is the only
        // main camera. The array fixes the selection before tags change.
        foreach (var camera in Camera.All.Where(camera => camera.Object.Tag == Camera.MainTag).ToArray())
            camera.Object.Tag = "";
        new SceneObject("camera") { Tag = Camera.MainTag }.Add<Camera>().Transform.Position = new(0, 1, -5);
        // Sets the options to known values; single tests switch them afterwards.
        var settings = SceneManager.inst.uiConfig;
        settings.damageElementColor = false;
        settings.damageAbbreviationShow = true;
        settings.damageShrinkingAnim = false;
    }

    /// <summary>
    /// Labels that have ended may remain as inactive objects, so only active ones count.
    /// </summary>
    static DamageLabel[] Shown => [.. DamageView.Instance.Object.GetAllBelow<DamageLabel>(withInactive: false)];
    static string Numbers => string.Join(' ', Shown.Select(label => Part<Text>(label, "number").Value));

    /// <summary>
    /// The target must exist, whereas the attacker is passed on even if no character has that seat.
    /// </summary>
    static void Hit(long damage, int seat = FirstMonster, int attacker = OwnSeat, bool critical = false, byte element = 0) => DamageView.Instance.AddDamageDisp(
        new() { inHitSeatNumber = seat, inDamage = damage, res_owner_seat_no = attacker, criticaled = critical, atkElementNo = element },
        FieldPlayerManager.inst.GetFieldPlayerBySeatId(seat)!, FieldPlayerManager.inst.GetFieldPlayerBySeatId(attacker));

    static void Wait(double seconds)
    {
        // Rounding keeps the step count exact: 1.1 * 100 is slightly above 110 in floating point
        // and would otherwise give 111 steps.
        for (var i = 0; i < Math.Round(seconds * 100); i++)
            GameLoop.Step(0.01);
    }

    /// <summary>
    /// Digits are cut off, not rounded: 999999 gives 999.9K instead of 1000.0K. Healing arrives as
    /// negative damage and loses its sign in the text.
    /// </summary>
    [Theory]
    [InlineData(999, true, "999")]
    [InlineData(1000, true, "1.0K")]
    [InlineData(999999, true, "999.9K")]
    [InlineData(1234567, true, "1.2M")]
    [InlineData(1000000, false, "1000000")]
    [InlineData(-500, true, "500")]
    public void LargeDamageNumbersAreAbbreviated(long damage, bool isShort, string text)
    {
        SceneManager.inst.uiConfig.damageAbbreviationShow = isShort;
        Hit(damage);
        Wait(0.02);
        Assert.Equal(text, Numbers);
    }

    [Fact]
    public void DamageColourShowsTargetAndElement()
    {
        Color ColorOf(long damage, int seat, byte element = 0, int attacker = OwnSeat)
        {
            // Removes the label of the previous call, because Assert.Single below accepts just
            // one.
            DamageView.Instance.DestroyAll();
            Hit(damage, seat, attacker, element: element);
            Wait(0.02);
            return Part<Text>(Assert.Single(Shown), "number").Color;
        }

        var view = DamageView.Instance;
        // Element 101 has no influence while damageElementColor is off.
        Assert.Equal(view.ToEnemyDamageColor_Own, ColorOf(5, FirstMonster, 101));
        Assert.Equal(view.ToOwnDamageColor_Other, ColorOf(5, OwnSeat, attacker: FirstMonster));
        Assert.Equal(view.HealColor_Own, ColorOf(-5, OwnSeat));
        SceneManager.inst.uiConfig.damageElementColor = true;
        Assert.Equal(CommonUtilBase.GetElementDamageColor((ElementType)101, true), ColorOf(5, FirstMonster, 101));
        // Even with element colours on, the plain colour remains for element 99 and for hits by
        // another attacker.
        Assert.Equal(view.ToEnemyDamageColor_Own, ColorOf(5, FirstMonster, 99));
        Assert.Equal(view.ToEnemyDamageColor_Other, ColorOf(5, FirstMonster, 101, Second));
    }

    [Fact]
    public void DamageNumbersOnSameTargetAppearInSequence()
    {
        Hit(1);
        Hit(2);
        Hit(3);
        Hit(9, Second);
        Wait(0.02);
        // Each target has its own queue: 9 appears at once beside 1, while 2 and 3 wait for their
        // turn on the first monster.
        Assert.Equal("1 9", Numbers);
        Wait(0.08);
        Assert.Equal("1 9 2", Numbers);
        Assert.InRange(Shown[0].lifeTime, 0.16f, 0.2f);
        Wait(0.1);
        Assert.Equal("1 9 2 3", Numbers);
        Wait(1);
        Assert.Empty(Shown);
    }

    [Fact]
    public void OldDamageNumbersOfOtherPlayersDoNotDelayNewOnes()
    {
        // At up to 0.1 second per number, as for the player's own hits, thirty numbers could hold
        // back the next one for about three seconds. Here 77 must appear within 0.1 second of its
        // hit.
        for (var i = 0; i < 30; i++)
            Hit(i, FirstMonster, Second);
        Wait(1.1);
        Hit(77, FirstMonster, Second);
        Wait(0.1);
        Assert.EndsWith("77", Numbers);
        Assert.True(Shown.Length < 12);
    }

    [Fact]
    public void CrowdedFightShowsOnlyNewestDamageNumbers()
    {
        // Each hit has a different target, so the queue per target delays none of them and only
        // the overall limit applies.
        for (var seat = 200; seat < 240; seat++)
        {
            SceneManager.mobManager.AddNewMob(seat, 0, new(0, 0, 3));
            Hit(seat, seat);
        }
        Wait(0.01);
        Assert.Equal(30, Shown.Length);
        // Of the 40 numbers from 200 to 239 the newest 30 remain, so the first one is 240 - 30 =
        // 210.
        Assert.StartsWith("210 ", Numbers);
        var labels = DamageView.Instance.Object.Children.Count;
        Wait(1);
        for (var seat = 200; seat < 230; seat++)
            Hit(seat, seat);
        Wait(0.01);
        // An unchanged child count after a second burst shows that label objects do not pile up.
        Assert.Equal((30, labels), (Shown.Length, DamageView.Instance.Object.Children.Count));
    }

    [Fact]
    public void OnlyCriticalHitsAreMarked()
    {
        // The 1.5 in this row is the scale expected on the critical mark below; the ordinary hit
        // keeps scale 1.
        GlobalResources.instance.constData.Fill(["DamageScaleMedium", "1", "1.5"]);
        Hit(5, critical: true);
        Hit(5, Second);
        Wait(0.2);
        Assert.Equal([true, false], Shown.Select(label => label.isCritical));
        Assert.Equal([1.5f, 1], Shown.Select(label => label.Object.Find("critical")!.Transform.LocalScale.X));
    }

    [Fact]
    public void DisappearedMonsterShowsNoFurtherDamageNumbers()
    {
        Hit(1);
        Hit(2);
        Wait(0.02);
        // At this point 1 is visible and 2 still waits. The visible number stays, but the waiting
        // one must be dropped with its target.
        _monster.Object.Destroy();
        Wait(0.2);
        Assert.Equal("1", Numbers);
    }
}
