using static ServerApiResult;

namespace LocalServer;

// What a fort gives to those who have held it.
public sealed partial class Sieges
{
    bool HasPart(Character character, Fort fort) => fort.Defences > 0 && !fort.Served.Contains(character.No)
        && Server.Get<Guilds>().Of(character) is { } guild && guild.Find(character.No)!.Joined <= fort.Filled
        && Server.Get<Alliances>().Find(fort.Alliance)?.Find(guild) is { } ally && ally.Joined <= fort.Filled;
}
