using static FieldSpecialElement;

namespace LocalServer;

// Who is let into a fort, and when.
public sealed partial class Sieges
{
    readonly Dictionary<int, FortBattle> battles = [];

    void Doors()
    {
        foreach (var kind in Kinds)
        {
            Server.World.Copies.AddDoor(kind.fort_field_no[0], (player, _) => MayFight(player, kind) ? Join(player, kind) : null);
            foreach (var field in kind.released_field_no.Where(field => field > 0))
            {
                Server.World.Copies.AddDoor(field, (player, _) => Keepers.Near(player, NPCType.SiegeReception, NPCType.SiegePreparation).Any() && MayVisit(player.Character, kind)
                    ? Server.World.Copies.Visit(new(OwnerKind.Fort, kind.fort_no), field, character => MayVisit(character, kind),
                        copy => copy.Entrance = _ => FortBattle.OwnersEntrance) : null);
            }
        }
    }

    /// <summary>Gives a fort to whoever has broken its core. Those before them have to go.</summary>
    public void Take(SiegeFortsElement kind, Alliance alliance, Guild guild)
    {
        var fort = forts.All.FirstOrDefault(fort => fort.Kind == kind.fort_no);
        var isNew = fort is null;
        fort ??= new() { Kind = kind.fort_no };
        (fort.Alliance, fort.Guild, fort.Since, fort.Defences, fort.Siege, fort.Served) = (alliance.Id, guild.Id, Server.Now, 0, IsRunning ? Next!.end : null, []);
        if (isNew)
            forts.Add(fort);
        else
            forts.Save(fort);
        SendStrangersAway();
        // The banner of a fort hangs over all who hold it.
        foreach (var owner in Server.Get<Alliances>().GuildsOf(alliance))
            Server.Get<Guilds>().Renew(owner);
    }

    bool MayFight(Player player, SiegeFortsElement kind)
    {
        var (now, tables) = (Server.EventTime.Now, Server.Tables.constData);
        var (lastMinutes, rest) = (tables.GetValue(GameConstants.SIEGE_NON_ENTRY_TIME, 3), tables.GetValue("SiegeBattleCooltimeSec", 60));
        return Next is { } siege && siege.start <= now && now <= siege.end.AddMinutes(-lastMinutes)
            && Keepers.Near(player, NPCType.SiegePreparation).Any() && IsKnown(player.Character)
            // A clock that was ahead keeps nobody out.
            && !(Find(kind.fort_no) is { } fort && (Server.Now - fort.Since).Duration() < TimeSpan.FromSeconds(rest));
    }

    bool MayVisit(Character character, SiegeFortsElement kind) =>
        Server.Get<Alliances>().Of(character) is { } alliance && alliance == OwnersOf(kind.fort_no) && IsKnown(character);

    /// <summary>Whether somebody has been with his guild, and that with its alliance, for long enough.</summary>
    bool IsKnown(Character character) => Server.Get<Guilds>().Of(character) is { } guild && Server.Get<Alliances>().Of(guild)?.Find(guild) is { } ally
        && FortWait.Of(ally.Joined.UtcDateTime, guild.Find(character.No)!.Joined.UtcDateTime, Server.Now.UtcDateTime, Server.Tables.constData.siegeFortsJoinNeedPassDay) is null;

    // The first one who comes finds all guards at their places.
    Copy Join(Player player, SiegeFortsElement kind)
    {
        if (battles.GetValueOrDefault(kind.fort_no) is { IsPlaying: true } battle)
        {
            Server.Get<Rooms>().Place(player.Character, battle);
            return battle.Copy;
        }
        battle = battles[kind.fort_no] = new(Server, kind, (int)(Next!.end - Server.EventTime.Now).TotalSeconds);
        Server.Get<Rooms>().Place(player.Character, battle);
        battle.Start();
        return battle.Copy;
    }

    // Somebody may have left his guild, or his guild its alliance, or they have lost the fort.
    void SendStrangersAway()
    {
        foreach (var player in Server.World.Players.Where(IsStranger).ToArray())
            Travel.Send(player, Places.Around(Server, SystemFieldSiegeReception.fieldId, player.Character.Channel, PvController.PV_RETURN_CENTER_POS));
    }

    bool IsStranger(Player player) => player.Field.Room is FortBattle ? Server.Get<Alliances>().Of(player.Character) is null
        : player.Character.Copy is { Kind: OwnerKind.Fort } && Server.World.Copies.Of(player.Character) is null;
}
