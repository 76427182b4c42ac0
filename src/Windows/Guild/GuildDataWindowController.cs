namespace GELM;

/// <summary>Base class of windows about the player's guild, which receive its loaded data from the window that opens them.</summary>
public abstract class GuildDataWindowController : FrameWindowController
{
    protected GuildDataController guild { get; private set; } = null!;

    protected static T Create<T>(FrameWindowNavigation? navi, GuildDataController guild) where T : GuildDataWindowController, new()
    {
        var window = Create<T>(navi);
        window.guild = guild;
        return window;
    }

    /// <summary>Calls the callback whenever a member has earned or spent guild points.</summary>
    protected void FollowPoints(Action show) => Follow(GuildDataController.onPointsChanged, points =>
    {
        guild.TakePoints(points);
        show();
    });
}
