namespace LocalServer;

/// <summary>Sends players from one map to another. The client closes its connection and connects again.</summary>
public sealed partial class Travel : Feature
{
    const int Success = (int)ServerApiResult.GAMEAPIRESULT_OK;

    const int HpOfTheRevived = 50;

    public Travel(Server server) : base(server)
    {
        On<ChannelChangeRequest>((session, _) => session.Player?.Leave());
        OnPlayer<PortalTouchRequestPacket>(Touch);
        OnPlayer<MobfieldDeadReturnRequest>(Return);
        OnPlayerNotice("mapchange", ChangeMap);
        OnPlayerNotice("mapchange_rpos", (player, args) => ReturnToReception(player, args.Int(0)));
        OnCommand("ChangeHome", (session, args) => [ChangeHome(session.Player, args.Int(0), args.Int(1))]);
        OnCommand("GetHomeInfo", (session, _) => session.Player is { } player ? [player.Character.HomeField, player.Character.HomeEntrance] : [0, 0]);
    }

    // Players who are already in the target map are only moved within it, so that they do not have to load it again.
    static void Bring(Player player, Place place)
    {
        if (place.Field == player.Field.No && player.IsReady)
            player.Warp(place.Position);
        else
            Send(player, place);
    }

    /// <summary>Sends a player to a position in a public map.</summary>
    public static void Send(Player player, Place place)
    {
        player.Leave();
        NoteTown(player);
        place.Put(player.Character);
        Move(player);
    }

    /// <summary>Sends a player into a private map copy; returns false if the player is not admitted or cannot pay.</summary>
    public static bool Send(Player player, Copy copy, int? entrance = null)
    {
        var character = player.Character;
        if (!copy.Admits(character) || !copy.Charge(player))
            return false;
        player.Leave();
        NoteTown(player);
        if (character.Copy is null)
            character.Before = new(character.Field, 0, character.Position, character.Rotation.Y);
        copy.Put(character, entrance);
        Move(player);
        return true;
    }

    /// <summary>Sends a player from a private map copy back to the position where the player was before.</summary>
    public static void SendBack(Player player) => Send(player, Places.Before(player.Character, player.Session.Server));

    // Stores the last town, because players wake up there after dying.
    static void NoteTown(Player player)
    {
        var character = player.Character;
        var field = player.Field;
        if (field.Rules is { field_type: FieldType.Lobby } && character.Copy is null)
        {
            character.Town = field.No;
            character.TownEntrance = Places.Nearest(field.Server, field.No, player.Position);
        }
    }

    static void Move(Player player)
    {
        player.Session.Server.Characters.SaveSoon(player.Character);
        player.Session.SendLast(new MobfieldChangeResponsePacket
        {
            inIpAddress = SettingFiles.Host,
            inPortNo = player.Session.Server.GamePort,
            mapNo = player.Character.Field,
        });
    }

    /// <summary>Whether a map exists, and the character's level is high enough for it.</summary>
    public static bool IsOpen(Player player, int field) =>
        player.Session.Server.Tables.fieldData.Find(field)?.CheckLimitLevel(player.Character.Level) ?? false;

    // A refusal is sent as the response to a touched portal, because clients wait until they receive one.
    void ChangeMap(Player player, string[] args)
    {
        if (Server.World.Copies.IsCopy(player, args, out var copy))
        {
            // A player who has already reached another floor of the room returns to that floor.
            if (copy is not null && Send(player, copy.Field.Room?.FloorOf(player.Character) ?? copy))
                return;
        }
        else if (Ways.Find(player, args) is { } place)
        {
            Bring(player, place);
            return;
        }
        player.Session.Send(new PortalTouchResposePacket());
    }

    // Takes players from a battle back to a hall. Players who were in this hall before the battle return to their former position; all
    // others arrive near the centre, a few steps apart.
    void ReturnToReception(Player player, int field)
    {
        var before = player.Character.Before;
        int[] receptions = [FieldSpecialElement.SystemFieldPvpReception.fieldId, FieldSpecialElement.SystemFieldSiegeReception.fieldId,
            FieldSpecialElement.SystemFieldNonRulePvpReception.fieldId, before?.Field ?? 0];
        if ((player.Character.Copy is not null || player.Field.Rules is { is_non_rule_map: true }) && receptions.Contains(field) && Places.IsShared(Server, field) && IsOpen(player, field))
            Send(player, before is { } place && place.Field == field ? place
                : Places.Around(Server, field, player.Character.Channel, PvController.PV_RETURN_CENTER_POS));
        else
            player.Session.Send(new PortalTouchResposePacket());
    }

    void Return(Player player, MobfieldDeadReturnRequest request)
    {
        // Without an item, dead players can only be revived in place in maps where players fight each other.
        var result = player.IsAlive ? ServerApiResult.GAMEAPIRESULT_INVAILD_STATE
            : request.force_entrance || player.Field.Rules is { field_rule: FieldVsRule.PvP } ? ServerApiResult.GAMEAPIRESULT_OK
            : ServerApiResult.GAMEAPIRESULT_TOO_LOW_COSTITEM;
        player.Session.Send(new MobfieldDeadReturnResponse { result = result });
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            return;
        if (!request.force_entrance)
        {
            Raise(player, HpOfTheRevived);
            return;
        }
        player.Character.Hp = null;
        var tellPrice = Growth.PayForFall(player.Character, Server);
        var town = Places.TownOf(player.Character, Server);
        Server.Get<Parties>().TellOfFall(player.Character, town.Field);
        Send(player, town);
        tellPrice();
    }

    /// <summary>Revives a player in place, with a percentage of the maximum health.</summary>
    public static void Raise(Player player, int percent)
    {
        player.Revive(percent);
        player.Session.Send(new CommandPacket("revive", (int)player.Seat, percent));
    }

    ServerApiResult ChangeHome(Player? player, int field, int entrance)
    {
        if (player is not { Character: var character })
            return ServerApiResult.GAMEAPIRESULT_INVAILD_STATE;
        // A character's home point can only be in a town: in the one where the character is, or in the first town. Other towns may never
        // have been reached.
        if (Server.Tables.fieldData.Find(field) is not { field_type: FieldType.Lobby } || !Places.IsShared(Server, field)
            || field != player.Field.No && field != Places.Home(Server).Field)
            return ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER;
        character.HomeField = field;
        character.HomeEntrance = entrance;
        Server.Characters.Save(character);
        return ServerApiResult.GAMEAPIRESULT_OK;
    }
}
