using System.Runtime.CompilerServices;

/// <summary>What the player may do in its guild. There are no guilds yet.</summary>
public sealed class GuildManager : Component
{
    public static GuildManager? m_inst { get; private set; }

    /// <summary>Whether the player may take others into the guild.</summary>
    public static bool permmisionFlag { get; set; }

    protected override void OnCreate() => m_inst = this;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => permmisionFlag = false);

    /// <summary>Tells the player what became of its application.</summary>
    public void GuildApplyCheck()
    {
    }

    /// <summary>Asks the server what the player may do.</summary>
    public void GetGuildPermmision() => permmisionFlag = false;
}
