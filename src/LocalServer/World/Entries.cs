namespace LocalServer;

/// <summary>Lets characters enter maps, and tells each client which other players and monsters are there.</summary>
public sealed class Entries : Feature
{
    const int Success = (int)ServerApiResult.GAMEAPIRESULT_OK;
    const int UnknownCharacter = 2;
    const int Full = 3;

    DateTimeOffset _lastLook;

    public Entries(Server server) : base(server)
    {
        server.World.Due += LookWhetherClockWentBack;
        On<MobfieldInfoRequest>((session, request) => session.Send(new MobfieldInfoRespons { infoS = Channels(request.field_no ?? 0) }));
        On<MobfieldInRequest>((session, request) => session.Send(Enter(session, request)));
        OnPlayer<MobfieldOutRequest>((player, _) =>
        {
            player.Leave();
            server.Presence.Leave(player.Character);
            player.Session.Send(new MobfieldOutResponse { seatId = player.Seat });
        });
        OnPlayer<ChrInfoRequestPacket>((player, request) =>
        {
            if (player.Field.Find(request.outSeatNumber) is { } actor && (actor == player || player.Sees(actor)))
                actor.Introduce(player.Session);
        });
        OnPlayer<ChrStatRequestPacket>((player, _) => player.ShowStatus());
        server.Get<Bonuses>().Add((character, sum) => DailyBonus.AddTo(sum, character, server), passes: true);
        OnPlayer<ChrStatMoneyRequestPacket>((player, _) => player.Session.Send(new ChrStatMoneyResponsePacket { inAccountMoney = player.Character.Money }));
        OnPlayer<CharSpecialBonusInfoRequest>((player, _) =>
        {
            player.Session.Send(new CharSpecialBonusInfoResponsePacket
            {
                seat_no = player.Seat,
                info = DeedBoosts.AddTo(DailyBonus.Of(player.Character, server), player.Character, server),
            });
            if (!player.IsReady)
            {
                player.IsReady = true;
                player.ShelterOnArrival();
                server.Presence.Arrive(player);
                player.Bag.ShowRoom();
                player.ShowWhatGoesOn(server.Time);
            }
            Deeds.Note(player, AchieveType.MapArrival, player.Field.No);
        });
        OnPlayer<MapRadarRequest>((player, request) => player.Session.Send(new MapRadarResponsePacket { dataS = Radar(player, request) }));
    }

    // If the system clock is set back while players are online, corrects their stored waiting times immediately.
    void LookWhetherClockWentBack()
    {
        if (Server.Now < _lastLook)
        {
            foreach (var player in Server.World.Players)
                Waits.Mend(player.Character, Server);
        }
        _lastLook = Server.Now;
    }

    MobfieldInfo[] Channels(int field) => [.. Enumerable.Range(1, World.Channels).Select(channel => new MobfieldInfo
    {
        field_no = field,
        channel = channel,
        connection_status_percent = Server.World.Load(field, channel),
    })];

    MobfieldInResponse Enter(Session session, MobfieldInRequest request)
    {
        var account = session.Account!;
        var no = request.character_no > 0 ? request.character_no : account.LastCharacter;
        LeaveBefore(session);
        // Only clients that come from the title screen send a character ID. All others are changing maps, or have lost their connection.
        var isComing = request.character_no > 0;
        if (Server.Characters.Find(account, no) is not { } character || isComing && character.NeedsName && character.LastVisit != default)
            return new MobfieldInResponseV2 { inResult = UnknownCharacter };
        var (field, channel, tellWhy) = Settle(character, request, isComing);
        if (account.LastCharacter != no)
        {
            account.LastCharacter = no;
            Server.Accounts.Save(account);
        }
        character.Position = field.Beside(character.Position, character.Rotation.Y);
        if (field.Enter(session, character) is not { } player)
            return new MobfieldInResponseV2 { inResult = Full };
        session.Player = player;
        player.IsBeginning = request.isLogin;
        Server.Presence.Enter(player);
        tellWhy();
        if (player.Field.Rules is not { mount_available: true })
            character.Mount = 0;
        character.Channel = channel;
        Waits.Mend(character, Server);
        DailyBonus.Greet(character, Server);
        Server.Characters.SaveSoon(character);
        return new MobfieldInResponseV2
        {
            inResult = Success,
            inCharacterNumber = character.No,
            inSeatNumber = player.Seat,
            inFieldNumber = character.Field,
            inFieldGeometryNumber = character.Field,
            inPos = character.Position,
            inRot = character.Rotation,
            in_world_channel = channel,
            startMobSeatNo = player.Field.FirstMonster,
            isEnableHomeReturnIcon = true,
        };
    }

    /// <summary>
    /// Places a character in its map, which may be another one than before. The returned action tells the player why; it has to be called
    /// once the character is there.
    /// </summary>
    (Field field, int channel, Action tellWhy) Settle(Character character, MobfieldInRequest request, bool isComing)
    {
        var copy = CopyOf(character, request.isLogin);
        // Checks whether the player's room, such as a dungeon, has ended during the player's absence, or goes on without the player, who may
        // only watch now. This does not apply to spectators, nor to players who return elsewhere after dying but still have their seat in the
        // room.
        var hasMissedRoom = (copy is null || copy.Field == character.Last?.Field) && character.Copy is { Kind: OwnerKind.Room }
            && character.Last?.Side != GameConstants.TeamType.Empty && Server.World.Copies.Of(character)?.Field.Room?.Has(character) is not true;
        Action? tellPrice = null;
        if (character.Hp <= 0 && (isComing || !LiesThere(character, copy)))
        {
            tellPrice = WakeUp(character);
            copy = CopyOf(character, request.isLogin);
        }
        var whyOutside = copy is null && !request.isLogin ? Server.Get<MyRooms>().WhyOutside(character) : null;
        if (copy is null)
            LeadOut(character, isComing);
        var channel = copy is null || isComing ? Channel(character, request.world_channel) : character.Channel;
        return (copy?.Field ?? Server.World.At(character.Field, channel), channel, () =>
        {
            tellPrice?.Invoke();
            if (hasMissedRoom)
                Server.Presence.Notify(character.No, "notify_room_missed");
            if (whyOutside is not null)
                Server.Presence.Notify(character.No, whyOutside);
        });
    }

    /// <summary>
    /// Whether a character returns to a copy of a map at the next login, for example to a running battle. Players who have died in a dungeon
    /// wake up in town.
    /// </summary>
    public bool ReturnsToCopy(Character character) =>
        CopyOf(character, isLogin: true) is { } copy && (character.Hp is not <= 0 || copy.Field.Room?.Terms.TimeToRise is not null);

    // Spectators of a room do not return there after a new login.
    Copy? CopyOf(Character character, bool isLogin) =>
        Server.World.Copies.Of(character) is { } copy && !(isLogin && (copy.IsLeftAtLogin || copy.Field.Room?.Has(character) is false)) ? copy : null;

    // A dead player who returns to the place of death stays dead, and can still be revived there or return to town.
    bool LiesThere(Character character, Copy? copy) => Server.Presence.LastField(character) is { } last && last.Room?.Terms.TimeToRise is null
        && last == (copy?.Field ?? (character.Copy is null ? Server.World.At(character.Field, character.Channel) : null));

    /// <summary>
    /// Revives a character that left the game while dead. It wakes up in its last town; in battles where dead players revive automatically,
    /// it wakes up at the battle's entrance, with full SP like everybody who is revived there.
    /// </summary>
    Action WakeUp(Character character)
    {
        character.Hp = null;
        var tellPrice = Growth.PayForFall(character, Server);
        if (Server.World.Copies.Of(character) is { Field.Room.Terms.TimeToRise: not null } battle)
        {
            character.Sp = null;
            battle.Put(character);
        }
        else
        {
            Places.TownOf(character, Server).Put(character);
        }
        return tellPrice;
    }

    /// <summary>
    /// Moves a character to a public map if it cannot return to a private copy. Players who come from the title screen never start in a map
    /// where players fight each other.
    /// </summary>
    void LeadOut(Character character, bool isComing)
    {
        if (character.Copy is not null)
            Places.Before(character, Server).Put(character);
        if (!Places.IsShared(Server, character.Field) || isComing && Server.Tables.fieldData.Find(character.Field) is { field_rule: not FieldVsRule.PvM })
            Places.Home(Server).Put(character);
    }

    // Ends the account's former connection, which may not have noticed yet that it is lost. If it belongs to a second running game, that
    // game is told the reason.
    void LeaveBefore(Session session)
    {
        var old = Server.World.Find(session.Account!);
        if (old?.Session == session)
        {
            old.Leave();
            return;
        }
        old?.Session.SendCommand("LoginElsewhere");
        old?.Session.End();
    }

    // If the player has not chosen a channel, uses the same channel as last time. If that is full, uses the emptiest one.
    int Channel(Character character, int asked)
    {
        if (asked is > 0 and <= World.Channels)
            return asked;
        return Server.World.Load(character.Field, character.Channel) < 100 ? character.Channel
            : Enumerable.Range(1, World.Channels).MinBy(channel => Server.World.Load(character.Field, channel));
    }

    // Omits blocked players. Clients hide them everywhere else, but cannot tell which dot on the radar belongs to a blocked player.
    static MapRadarResponsePacket.MapRadarElement[] Radar(Player player, MapRadarRequest request) => [.. player.Field.Actors
        .Where(actor => actor != player && actor.IsThere && (actor.IsFriendOf(player) || !actor.Afflictions.Has(Change.Hiding))
            && !(actor is Player other && player.Character.BlackList.Contains(other.Character.No)))
        .Select(actor => (actor, distance: Vector3.Distance(actor.Position, player.Position)))
        .Where(near => near.distance >= request.radius_min && near.distance <= request.radius_max)
        .OrderBy(near => near.distance).Take(byte.MaxValue)
        .Select(near => new MapRadarResponsePacket.MapRadarElement
        {
            seatNo = near.actor.Seat,
            teamType = (int)near.actor.Side,
            pos = near.actor.Position,
        })];
}
