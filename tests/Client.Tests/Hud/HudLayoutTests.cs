/// <summary>
/// Checks that the parts of the main screen neither overlap nor leave the screen, in the desktop
/// and the touch layout. The test crowds the screen with icons, effects, long texts and optional
/// buttons, waits for the layout, then measures the visible graphics of the named parts and
/// compares the parts in pairs. A news message is added at the end and compared with the areas
/// measured before.
/// </summary>
public class HudLayoutTests : HudTest
{
    static readonly string[] Parts =
    [
        "status", "statusEffect", "iconDrawer", "Icons", "maintenanceArea", "categoryMenu", "shortcutMenuPanel", "systemIcon", "minimap",
        "bagFullNotify", "exitButton", "Tasks", "Chat", "skillRoot", "touchStick", "Helpers",
    ];

    /// <summary>Visible area of a control in pixels. Parts that a list or the mini-map cuts off do not count.</summary>
    static Rectangle SeenOf(SceneObject part)
    {
        // The limits start reversed, so the first corner replaces both. Without a visible graphic
        // they stay reversed.
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var graphic in part.GetAllBelow<Graphic>(withInactive: false))
        {
            // Touch areas, the map picture and empty texts would enlarge the area without showing
            // anything there.
            if (!graphic.IsActive || graphic.Alpha == 0 || graphic is HitArea or MapPicture or Text { Value: "" } || graphic.Object.GetAbove<RectMask>() is not null)
                continue;
            // Corners 0 and 2 lie opposite each other, so they are enough for the smallest and
            // largest position.
            graphic.Rect.GetWorldCorners(corners);
            min = Vector2.Min(min, ScreenSpace.FromWorld(corners[0], Ui.uiCamera));
            max = Vector2.Max(max, ScreenSpace.FromWorld(corners[2], Ui.uiCamera));
        }
        return Rectangle.Between(min, max);
    }

    /// <summary>
    /// Allows one pixel for rounding: areas from 0 to 10 and from 9 to 20 do not overlap.
    /// </summary>
    static bool Overlap(Rectangle a, Rectangle b) => a.X < b.XMax - 1 && b.X < a.XMax - 1 && a.Y < b.YMax - 1 && b.Y < a.YMax - 1;

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(2560, 1080, false)]
    [InlineData(1920, 1080, true)]
    public void MainScreenElementsNeverOverlap(int width, int height, bool isTouch)
    {
        Screen.Main.Resize(width, height);
        // The layout is chosen while the screen is created, so the switch must be set before. It
        // is static and is reset at once to keep it from reaching other tests.
        UIManager.usesTouchLayout = isTouch;
        UIManager.inst.CreateMainUI();
        UIManager.usesTouchLayout = false;
        UIManager.MainUIVisible = true;
        var hud = (MainUIAbstract)UIManager.inst.mainUI!;
        foreach (var kind in Enum.GetValues<MenuIconDatas.IconKind>().Where(kind => kind != MenuIconDatas.IconKind.EmotionShortCutOn))
            hud.menuIconPanel.OnAddIcon(kind);
        for (var i = 0; i < 14; i++)
            game.statusEffectData.Add(i, "StunIcon", false, 10);
        hud.SetMaintenanceText(new DateTime(2030, 12, 24, 12, 0, 0));
        hud.CreateExitButton(() => { });
        hud.OnBagFullStateChanged(true);
        hud.progressPanel.questPage.Set("Quest", string.Join('\n', Enumerable.Repeat("Tangled Lintlings of the far meadow 7/12", 9)));
        hud.progressPanel.Object.Active = true;
        foreach (var name in (string[])["Others", "SHOP_MAIL_BOX", "WEB_SHOP", "autoGuideButton", "autoHuntButton", "jobChangeGuideButton"])
            hud.Object.FindDeep(name)!.Active = true;
        Settle();

        // Parts that the layout lacks, hides or leaves without a visible graphic are skipped.
        var seen = Parts.Select(name => (name, part: hud.Object.FindDeep(name))).Where(entry => entry.part is { ActiveInHierarchy: true })
            .Select(entry => (entry.name, area: SeenOf(entry.part!))).Where(entry => entry.area.Width > 0).ToList();
        // Without this check, wrong names or an empty screen would let the test pass with nothing
        // compared.
        Assert.True(seen.Count > 10, string.Join(' ', seen));
        Assert.All(seen, entry => Assert.True(entry.area is { X: >= 0, Y: >= 0 } && entry.area.XMax <= width && entry.area.YMax <= height, $"{entry} leaves the screen"));
        // Skipping the first i + 1 parts compares a pair only once and no part with itself.
        var covered = seen.SelectMany((one, i) => seen.Skip(i + 1).Where(other => Overlap(one.area, other.area)).Select(other => $"{one} and {other}")).ToList();
        Assert.True(covered.Count == 0, string.Join('\n', covered));

        // News may cover the announced maintenance for some seconds, but no buttons.
        var news = UIUtil.CreateUI<PopupMessage>("GELM/TweenMessage/PopupMessage", CanvasManager.Layer.MainUI);
        news.SetMessage(new("Tonight at nine somebody gets a crown.", 0, null));
        Step(60);
        Assert.DoesNotContain(seen, entry => entry.name != "maintenanceArea" && Overlap(entry.area, SeenOf(news.Object)));
    }
}
