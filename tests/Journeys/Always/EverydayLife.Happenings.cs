using GELM;

// Interruptions that may happen in the middle of any errand, such as the character's death, a lost connection or a new level.
public sealed partial class EverydayLife
{
    const string FriendsName = "Suli";
    const int Tea = 1010027, Wool = 4010021, Feather = 101010017;

    readonly Queue<(double time, Action happens)> _ahead = [];
    Guest? _friend;
    PlayerInfo _sister;
    double _greeted;
    bool _taps;

    (string name, Action happens)[] Happenings =>
    [
        ("falls", () => Wound(Me, Me.Hp)),
        ("a new level", () => Growth.Lift(Me)),
        ("the line breaks", () => Me.Session.End()),
        ("is carried elsewhere", () => Travel.Send(Me, Places.At(Server, Pick(OpenFields), entrance: 0))),
        ("the town writes, and the notice is tapped", () =>
        {
            Server.Get<Letters>().Send(Mine, Texts.Shop, Texts.Shop, [new() { No = Tea, Count = 1 }]);
            _taps = true;
        }),
        ("the friend goes", () =>
        {
            _friend?.Leave();
            _friend = null;
        }),
        ("the friend deletes his character", DeleteFriend),
        ("a full bag", () =>
        {
            while (Me.Bag.Add(Tables.itemData.Find(Wool)!, 99)) { }
        }),
        ("the friend asks for company", () => _friend?.Send(new PartyInviteAskRequest(Mine.No, "Come along!"))),
        ("a costume is over", () =>
        {
            if (Mine.Costume.Count == 0)
                return;
            var costume = Server.Items.Find(Mine, Pick([.. Mine.Costume.Values]))!;
            costume.HiredUntil = Server.Now;
            Server.Items.Save(costume);
        }),
        ("is wounded", () => Wound(Me, Me.Hp / 2)),
        ("a second game begins with the same account", () => EndVisit(() => new Guest(Server, Me, (condition, what) => Until(condition, what)).Leave())),
        ("the line breaks for longer than anybody waits", () =>
        {
            Me.Session.End();
            Server.Presence.Leave(Mine);
        }),
        ("the server begins anew", () =>
        {
            BeginServerAnew();
            ForgetAfterVisits();
            _working.Clear();
            _friend = null;
        }),
        ("leaves the game", () => EndVisit(() => Net.LogoutStart())),
        ("plays somebody else meanwhile", () => EndVisit(PlaySister)),
    ];

    /// <summary>Logs the player out. This also ends the errand, because unfinished work is lost at a logout.</summary>
    static void EndVisit(Action end)
    {
        end();
        throw new Dropped();
    }

    /// <summary>
    /// Plays another character of the account for a moment. Nothing of the first character's errand may be visible to it.
    /// </summary>
    void PlaySister()
    {
        var own = Chosen;
        // Postpones all other interruptions until the first character is played again.
        (double time, Action happens)[] ahead = [.. _ahead];
        _ahead.Clear();
        LogOut();
        _sister = _sister.PlayerNo != 0 ? _sister : Make("Torvan");
        Chosen = _sister;
        try
        {
            EnterField();
            Pass(3);
            LogOut();
        }
        finally
        {
            Chosen = own;
            Array.ForEach(ahead, _ahead.Enqueue);
        }
    }

    /// <summary>Lets a monster hurt the player, if there is one on the map.</summary>
    static void Wound(Player player, long damage)
    {
        if (player.Field.Monsters is [var monster, ..])
            Wounds.Strike(monster, player, damage);
    }

    int[] OpenFields => [.. Tables.fieldData.values.Select(place => place.field_no).Where(no => Places.IsShared(Server, no) && Travel.IsOpen(Me, no))];

    /// <summary>
    /// Schedules one interruption, or several shortly after each other. The errand ends with the last one or some time later.
    /// </summary>
    void PlanAhead()
    {
        var time = Clock.Now + 25 * _chance.NextDouble();
        do
        {
            var (name, happens) = Pick(Happenings);
            _ahead.Enqueue((time, () =>
            {
                if (OnServer is null)
                    return;
                Note($"({name})");
                happens();
            }));
            time += 6 * _chance.NextDouble();
        }
        while (_chance.Next(2) == 0);
        _ahead.Enqueue((time + 10 * _chance.NextDouble(), () => throw new Dropped()));
    }

    /// <summary>The simulated player's friend, who is online as well. If they have been logged out, another friend is invited.</summary>
    Guest Friend
    {
        get
        {
            if (_friend is null || Server.World.Find(_friend.No) is null)
            {
                _friend = Invite(Server.Characters.Exists(FriendsName) ? CharacterDesk.NameLike(FriendsName, Server) : FriendsName);
                Befriend(_friend);
            }
            return _friend;
        }
    }

    void GreetFriend()
    {
        if (_friend is null || Clock.Now < _greeted + 10)
            return;
        if (Server.World.Find(_friend.No) is null)
        {
            _friend = null;
            return;
        }
        _greeted = Clock.Now;
        _friend.Send(new PingRequestPacket());
    }

    void DeleteFriend()
    {
        if (_friend is null || Server.World.Find(_friend.No) is not { } player)
            return;
        player.Leave();
        _friend.Send(new CharaDelRequest(_friend.No));
        _friend = null;
        _isHostGone = true;
    }

    void TapNotice()
    {
        if (!_taps || Scenes.FindComponent<ApplyMessage>()?.Object.GetBelow<Button>() is not { } notice)
            return;
        _taps = false;
        notice.OnClick.Raise();
    }
}
