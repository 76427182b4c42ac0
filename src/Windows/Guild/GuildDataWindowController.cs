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
}
