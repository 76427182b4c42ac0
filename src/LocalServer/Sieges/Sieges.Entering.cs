using static FieldSpecialElement;

namespace LocalServer;

// Rules for entering forts.
public partial class Sieges
{
    readonly Dictionary<int, FortBattle> _battles = [];

    void AddDoors()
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

    /// <summary>Gives a fort to the alliance that has destroyed its core, and sends the former owners out.</summary>
    public void Take(SiegeFortsElement kind, Alliance alliance, Guild guild)
    {
        var former = OwnersOf(kind.fort_no);
        var fort = _forts.All.FirstOrDefault(fort => fort.Kind == kind.fort_no);
        var isNew = fort is null;
        fort ??= new() { Kind = kind.fort_no };
        fort.Alliance = alliance.Id;
        fort.Guild = guild.Id;
        fort.Since = Server.Now;
        fort.Defences = 0;
        fort.Siege = IsRunning ? Next!.end : null;
        fort.Served = [];
        fort.Takers = null;
        fort.Sharers = null;
        if (isNew)
            _forts.Add(fort);
        else
            _forts.Save(fort);
        SendStrangersAway();
        Server.Presence.NotifyAll("notify_fort_banner_change");
        if (former is null)
            return;
        // Former owners who are fighting in the fort see the result at once, so only the others are notified.
        var absent = Server.Get<Alliances>().MembersOf(former).Where(member => _battles.GetValueOrDefault(kind.fort_no)?.IsInside(member) is not true);
        Server.Presence.Notify(absent.Select(member => member.No), "notify_fort_lost", kind.fort_no, guild.Name);
    }

    /// <summary>
    /// Corrects the stored dates on which forts were conquered, after the clock was wrong. Members who joined the owners after that date
    /// get nothing from the chest.
    /// </summary>
    public void ChangeBeginnings(Func<DateTimeOffset, TimeSpan, DateTimeOffset> change)
    {
        foreach (var fort in _forts.All.Where(fort => fort.Alliance > 0).ToArray())
        {
            fort.Since = change(fort.Since, TimeSpan.Zero);
            _forts.Save(fort);
        }
    }

    bool MayFight(Player player, SiegeFortsElement kind)
    {
        var now = Server.EventTime.Now;
        var lastMinutes = Server.Tables.constData.siegeNonEntryTime;
        if (Next is not { } siege || now < siege.start || now > siege.end.AddMinutes(-lastMinutes))
            return false;
        if (!Keepers.Near(player, NPCType.SiegePreparation).Any() || !IsKnown(player.Character))
            return false;
        var rest = Server.Tables.constData.siegeBattleCooltimeSec;
        // If the clock was ahead when the fort was conquered, the stored date is far in the future. The fort can be attacked in that case.
        return Find(kind.fort_no) is not { } fort || (Server.Now - fort.Since).Duration() >= TimeSpan.FromSeconds(rest);
    }

    bool MayVisit(Character character, SiegeFortsElement kind) =>
        Server.Get<Alliances>().Of(character) is { } alliance && alliance == OwnersOf(kind.fort_no) && IsKnown(character);

    /// <summary>Whether a character has been in its guild, and the guild in its alliance, for long enough to enter a fort.</summary>
    bool IsKnown(Character character) => Server.Get<Guilds>().Of(character) is { } guild && Server.Get<Alliances>().Of(guild)?.Find(guild) is { } ally
        && FortWait.Of(ally.Joined.UtcDateTime, guild.Find(character.No)!.Joined.UtcDateTime, Server.Now.UtcDateTime, Server.Tables.constData.siegeFortsJoinNeedPassDay) is null;

    // The first player to enter starts the battle, with all guards in position.
    Copy Join(Player player, SiegeFortsElement kind)
    {
        if (_battles.GetValueOrDefault(kind.fort_no) is { IsPlaying: true } battle)
        {
            Server.Get<Rooms>().Place(player.Character, battle);
            return battle.Copy;
        }
        battle = new(Server, kind, (int)(Next!.end - Server.EventTime.Now).TotalSeconds);
        _battles[kind.fort_no] = battle;
        Server.Get<Rooms>().Place(player.Character, battle);
        battle.Start();
        return battle.Copy;
    }

    // Sends players out if they have left their guild, if the guild has left its alliance, or if the alliance has lost the fort.
    void SendStrangersAway()
    {
        foreach (var player in Server.World.Players.Where(IsStranger).ToArray())
            Travel.Send(player, Places.Around(Server, SystemFieldSiegeReception.fieldId, player.Character.Channel, PvController.PV_RETURN_CENTER_POS));
    }

    bool IsStranger(Player player) => player.Field.Room is FortBattle battle ? battle.IsStranger(player.Character)
        : player.Character.Copy is { Kind: OwnerKind.Fort } && Server.World.Copies.Of(player.Character) is null;
}
