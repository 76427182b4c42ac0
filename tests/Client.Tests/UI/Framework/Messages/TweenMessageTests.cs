/*
 * Checks the order, timing and blocking of on-screen notices through the shared
 * TweenMessageManager and the text lines of InformTextWindow. A test queues messages,
 * achievements, popups or banner factories, advances frames with Step, and reads the screen back
 * with Shown for notices, HasLine for lines and Exists for banners. Two pieces of static state
 * decide what may appear: UIManager.MainUIVisible, which the constructor turns on, and
 * NoticeEdge.windowCount, which tests raise to imitate an open window and set back to 0. Elapsed
 * frames matter throughout, because a notice gives way to the next one after some seconds.
 */
using static ApplyMessage.TYPE;

public class TweenMessageTests : WindowTest
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so a test that hides the main interface does
    /// not affect the starting state of the next one. Popups and ordinary banners wait while this
    /// flag is false.
    /// </summary>
    public TweenMessageTests() => UIManager.MainUIVisible = true;

    static TweenMessageManager Queue => TweenMessageManager.Instance;

    // Returns the texts of all notices on the screen. There should never be more than one.
    static string Shown()
    {
        // Reading the screen itself costs two frames, which a newly queued notice needs to appear.
        // In a tuple such as (Shown(), isDone) the second value is therefore read after those
        // frames, while values to the left of Shown() are read before them.
        Step(2);
        var notices = Ui.Object.GetAllBelow<TweenMessageBase>();
        // Two notices at once would give "a b", so comparing with a single text also proves that
        // nothing else is showing.
        return string.Join(' ', notices.Select(notice => notice.Object.GetBelow<Text>()!.Value));
    }

    /// <summary>
    /// Looks for an exact match among active texts of the Notify layer and advances no frames,
    /// unlike Shown.
    /// </summary>
    static bool HasLine(string words = "line") =>
        Ui.GetLayer(CanvasManager.Layer.Notify).GetAllBelow<Text>(withInactive: false).Any(text => text.Value == words);

    [Fact]
    public void NotificationBannersAppearOneByOneInOrderOfPriority()
    {
        Queue.AddMessageQueue(new("a page of help", HELP));
        Queue.AddAchieveQueue(new("kite", 5));
        Queue.AddMessageQueue(new("Nen", Apply_Friend));
        // This repeats the text and type of the message before it, and no second "Nen" is
        // expected: after "Nen" comes "Ode".
        Queue.AddMessageQueue(new("Nen", Apply_Friend, isOver: () => false));
        Queue.AddMessageQueue(new("Ode", Apply_Friend));
        Assert.Equal("Nen", Shown());
        // "Suli" is queued while "Nen" is on the screen and is not expected to appear: the notice
        // after "Ode" is "mail".
        Queue.AddMessageQueue(new("Suli", Apply_Friend));
        Queue.AddMessageQueue(new("mail", MAIL));
        Queue.AddMessageQueue(new("mail", MAIL));
        Step(4 * 60 + 6);
        Assert.Equal("Ode", Shown());
        Step(4 * 60 + 6);
        Assert.Equal("mail", Shown());
        // The same letter notice is already showing, so the repeat is dropped and the differing
        // text of the same type comes next.
        Queue.AddMessageQueue(new("mail", MAIL));
        Queue.AddMessageQueue(new("no room for letters", MAIL));
        Step(4 * 60 + 6);
        Assert.Equal("no room for letters", Shown());
        Step(4 * 60 + 6);
        Assert.Equal("kite", Shown());
        // An achievement is given 6 * 60 frames here, against 4 * 60 + 6 for the messages. The
        // help page was queued first but comes last.
        Step(6 * 60);
        Assert.Equal("a page of help", Shown());
        Step(4 * 60 + 6);
        Assert.Equal("", Shown());
    }

    [Fact]
    public void NotificationThatCannotBeShownYetDoesNotDelayOthers()
    {
        UIManager.MainUIVisible = false;
        var isDone = 0;
        // The callback counts instead of setting a flag, so a second call would show up as 2.
        Queue.AddPopupMessageQueue(new("news", 0, () => isDone++));
        Queue.AddMessageQueue(new("quest", QUEST));
        Assert.Equal("quest", Shown());
        Step(70);
        // Pressing the quest notice removes it. The news still may not follow, first because the
        // main interface is hidden and then because a message window is open.
        Click(new Vector2(960, 1020));
        Assert.Equal("", Shown());
        UIManager.MainUIVisible = true;
        PagedMessageWindow.Create(null).SetMessageInfo("Hello", "", null);
        Assert.Equal("", Shown());
        PagedMessageWindow.DestroyWindow();
        // The news has just appeared and its callback has not run; it runs once by the time the
        // notice is over.
        Assert.Equal(("news", 0), (Shown(), isDone));
        Step(6 * 60);
        Assert.Equal(1, isDone);
    }

    /// <summary>
    /// Shown has already used two frames, so the presses come about 12, 47 and 202 frames after
    /// queueing. The first is too early and leaves the notice in place.
    /// </summary>
    [Theory]
    [InlineData(10, false)]
    [InlineData(45, true)]
    [InlineData(200, true)]
    public void NoticeCanBePressedWhileItIsReadable(int frame, bool isTaken)
    {
        Queue.AddMessageQueue(new("quest", QUEST));
        Assert.Equal("quest", Shown());
        Step(frame);
        Click(new Vector2(960, 1020));
        Assert.Equal(isTaken ? "" : "quest", Shown());
    }

    [Fact]
    public void AchievementsFromBattleAreAnnouncedAfterwards()
    {
        UIManager.MainUIVisible = false;
        Queue.AddAchieveQueue(new("kite", 5));
        Queue.AddPopupMessageQueue(new("news of the town", 0, null));
        Scenes.Define("next", () => { });
        Scenes.Load("next");
        Step(2);
        Queue.LeaveField();
        UIManager.MainUIVisible = true;
        // The achievement outlasts the scene change and LeaveField, while the popup queued beside
        // it is gone, as the empty screen after "kite" shows.
        Assert.Equal("kite", Shown());
        Step(6 * 60);
        Assert.Equal("", Shown());
    }

    [Fact]
    public void AnsweredNewsIsNotShownAgain()
    {
        GlobalResources.instance.npcData.Fill(new NPCElement { npcNo = 70, name = "Herald" });
        Queue.AddPopupMessageQueue(new("news", 70, null));
        Assert.Equal("news", Shown());
        Step(70);
        Click(Ui.Object.GetBelow<PopupMessage>()!.Object.GetBelow<Button>()!);
        Answer<YesNoDialog>("noButton");
        // Raising the window count and lowering it again would bring back a waiting notice. News
        // that was answered, even with no, must not return.
        NoticeEdge.windowCount = 1;
        Step(2);
        NoticeEdge.windowCount = 0;
        Assert.Equal("", Shown());
        GlobalResources.instance.npcData.Clear();
    }

    [Fact]
    public void UrgentBannerAppearsDespiteCurrentNotification()
    {
        InformTextWindow.ShowText("line");
        Step(3);
        // The factory assigns this when the queue runs it, so null means that the banner has not
        // had its turn.
        SceneObject? banner = null;
        Queue.AddBannerQueue(() => banner = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", "The fight is on!", seconds: 2), isUrgent: true);
        Step(3);
        Assert.Equal((true, true), (banner.Exists(), HasLine()));
    }

    [Fact]
    public void BannersAndNotificationsAppearAlternately()
    {
        SceneObject? banner = null;
        Queue.AddBannerQueue(() => banner = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", "Low Loom", seconds: 2));
        InformTextWindow.ShowText("line");
        Queue.AddAchieveQueue(new("kite", 5));
        Step(3);
        Assert.Equal((true, false, ""), (banner.Exists(), HasLine(), Shown()));
        Step(4 * 60);
        Assert.Equal((false, true, ""), (banner.Exists(), HasLine(), Shown()));
        InformTextWindow.ShowText("another line");
        Step(4 * 60);
        // The achievement was queued before "another line" and takes the next turn.
        Assert.Equal((false, "kite"), (HasLine(), Shown()));
    }

    [Fact]
    public void BannersAreHiddenWhileWindowsAreOpenButNotificationsAreShown()
    {
        SceneObject? banner = null;
        NoticeEdge.windowCount = 1;
        Queue.AddBannerQueue(() => banner = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", "Low Loom", seconds: 2));
        InformTextWindow.ShowText("line");
        Step(3);
        // An open window holds back the banner but not the text line.
        Assert.Equal((false, true), (banner.Exists(), HasLine()));
        NoticeEdge.windowCount = 0;
        UIManager.MainUIVisible = false;
        Step(4 * 60);
        Assert.False(banner.Exists());
        UIManager.MainUIVisible = true;
        Step(2);
        Assert.Equal((true, false), (banner.Exists(), HasLine()));
        NoticeEdge.windowCount = 1;
        Step(2);
        // Only a few frames have passed of the banner's two seconds, so it vanishes because of the
        // window and not because its time is up.
        Assert.False(banner.Exists());
        NoticeEdge.windowCount = 0;
    }

    [Fact]
    public void BannerDoesNotCoverDialogThatOpensMeanwhile()
    {
        SceneObject? banner = null;
        Queue.AddBannerQueue(() => banner = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", "Low Loom", seconds: 2));
        Step(3);
        Assert.True(banner.Exists());
        YesNoDialog.Create(null, "Leave the islands?");
        Settle();
        Assert.False(banner.Exists());
    }

    [Fact]
    public void UrgentBannerAppearsAboveWindowBeforeEarlierBanners()
    {
        SceneObject? place = null;
        SceneObject? fight = null;
        NoticeEdge.windowCount = 1;
        Queue.AddBannerQueue(() => place = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", "Low Loom", seconds: 2));
        Queue.AddBannerQueue(() => fight = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", "The fight begins", seconds: 2), isUrgent: true);
        Step(3);
        // The urgent banner ignores the open window and does not wait for the ordinary banner
        // queued before it.
        Assert.Equal((false, true), (place.Exists(), fight.Exists()));
        NoticeEdge.windowCount = 0;
    }

    [Fact]
    public void NotificationAppearsBetweenTwoBanners()
    {
        var banners = 0;
        for (var i = 0; i < 2; i++)
        {
            Queue.AddBannerQueue(() =>
            {
                // Counts factory calls, which tells the second banner from the first although both
                // have the same text.
                banners++;
                return FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", "Low Loom", seconds: 2);
            });
        }
        InformTextWindow.ShowText("line");
        Step(3);
        Assert.Equal((1, false), (banners, HasLine()));
        Step(4 * 60);
        Assert.Equal((1, true), (banners, HasLine()));
        Step(4 * 60);
        Assert.Equal((2, false), (banners, HasLine()));
    }

    [Fact]
    public void RelatedLinesAppearTogetherBeforeNotificationAndLaterOnesBesideIt()
    {
        InformTextWindow.ShowText("line");
        Step(2);
        Queue.AddAchieveQueue(new("kite", 5));
        Step(60);
        InformTextWindow.ShowText("related line");
        Step(2);
        Assert.Equal((true, true, ""), (HasLine(), HasLine("related line"), Shown()));
        Step(130);
        InformTextWindow.ShowText("late line");
        // The late line is queued around frame 196 and is still missing 60 frames later, when the
        // achievement has taken over. After another 150 frames it stands beside the achievement,
        // which is still showing.
        Step(60);
        Assert.Equal((false, "kite"), (HasLine("late line"), Shown()));
        Step(150);
        Assert.Equal((true, "kite"), (HasLine("late line"), Shown()));
    }

    [Fact]
    public void ManyAchievementBannersDoNotDelayOtherNotifications()
    {
        for (var i = 0; i < 12; i++)
            Queue.AddAchieveQueue(new("kite", 5));
        for (var i = 0; i < 15; i++)
        {
            // The number makes the texts differ, so HasLine cannot mistake an earlier line for
            // this one.
            var news = $"{i}: what was lent to you has gone home, since its time is over.";
            InformTextWindow.ShowText(news);
            var frames = 0;
            while (!HasLine(news))
            {
                Step();
                frames++;
            }
            Assert.InRange(frames, 0, 5 * 60);
            // Lines are queued at least 240 frames apart: one that appeared after 100 frames is
            // followed by 140 more, one that took 280 by none.
            Step(Math.Max(4 * 60 - frames, 0));
        }
    }
}
