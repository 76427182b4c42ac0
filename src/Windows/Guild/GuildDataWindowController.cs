namespace GELM;

/// <summary>A window about the player's guild, with what its opener knows of it.</summary>
public abstract class GuildDataWindowController : FrameWindowController
{
    protected GuildDataController guild { get; private set; } = null!;

    protected static T Create<T>(FrameWindowNavigation? navi, GuildDataController guild) where T : GuildDataWindowController, new()
    {
        var window = Create<T>(navi);
        window.guild = guild;
        return window;
    }

    /// <summary>Shows something anew whenever somebody has earned or spent points of the guild.</summary>
    protected void FollowPoints(Action show) => Follow(GuildDataController.onPointsChanged, points =>
    {
        guild.TakePoints(points);
        show();
    });
}
