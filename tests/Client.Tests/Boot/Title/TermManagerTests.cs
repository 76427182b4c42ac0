/// <summary>
/// Checks that the task of TermManager.WaitForAgreement stays open until the player accepts the
/// terms. The test serves two pages of terms, starts the task and then answers its windows one
/// after another. Press waits for a window through Find, clicks a button and lets the UI settle.
/// </summary>
public class TermManagerTests : ServicesTest
{
    [Fact]
    public void GameContinuesOnlyAfterTermsOfUseAreAccepted()
    {
        Server.Page("/game_resourses_pub/terms/pc/Win_Terms_EN1.xml", "one <b>").Page("/game_resourses_pub/terms/pc/Win_Terms_EN2.xml", "two");
        var task = Services.instance.StartTask(TermManager.WaitForAgreement());

        // Cancel leads to a notice and back to the question, "no" opens the terms, and closing
        // them asks again. Only "yes" ends the task.
        Press<YesNoCancelDialog>("cancelButton");
        Press<OkDialog>("button");
        Press<YesNoCancelDialog>("noButton");
        var pages = Find<TermViewWindow>();
        // The first page has a forward but no back button, the last page the reverse.
        Assert.Equal((Markup.Escape("one <b>"), false, true), Shown(pages));
        Press<TermViewWindow>("forwardButton");
        Assert.Equal(("two", true, false), Shown(pages));
        Press<TermViewWindow>("closeButton");
        Assert.False(task.IsDone);
        Press<YesNoCancelDialog>("yesButton");
        Settle();
        Assert.True(task.IsDone);
    }

    static (string, bool, bool) Shown(TermViewWindow window) =>
        (Part<Text>(window, "termText").Value, Part<Button>(window, "backButton").Object.Active, Part<Button>(window, "forwardButton").Object.Active);

    static T Find<T>() where T : Component
    {
        for (var i = 0; i < 500 && Scenes.FindComponent<T>() is null; i++)
        {
            // Requests finish outside the frame loop, so each round first waits up to ten seconds
            // for them and then runs a step in which the window can appear.
            System.Threading.SpinWait.SpinUntil(() => HttpRequest.Running == 0, 10_000);
            Step();
        }
        Settle();
        return Scenes.FindComponent<T>()!;
    }

    static void Press<T>(string button) where T : Component
    {
        Click(Part<Button>(Find<T>(), button));
        Settle();
    }
}
