namespace LocalServer;

/// <summary>Conditions of a room, which are set when the room is created. All times are in seconds.</summary>
public sealed record RoomTerms
{
    /// <summary>
    /// ID of the first map. It must be <see cref="FieldElement.FirstPrivateNo"/> or higher, and have a row of its own in the table `Fields`.
    /// </summary>
    public required int Field { get; init; }

    /// <summary>Character who opened the room; null if the server opened it. In that case the room waits for its first player.</summary>
    public Character? Maker { get; init; }

    /// <summary>ID of the quest, dungeon or battle rule that is played.</summary>
    public int MasterNo { get; init; }

    public FieldVsRule Rule { get; init; } = FieldVsRule.Hunt;
    public int RuleOption { get; init; } = 1;
    public int Places { get; init; } = 1;

    /// <summary>Minimum number of players for the room to start.</summary>
    public int LeastPlayers { get; init; } = 1;

    /// <summary>Number of teams. If it is equal to the maximum number of players, all players fight alone.</summary>
    public int Sides { get; init; } = 1;

    /// <summary>Time after which the room starts automatically.</summary>
    public double Wait { get; init; }

    /// <summary>Time limit of the dungeon or battle, counted from its start.</summary>
    public required int Duration { get; init; }

    /// <summary>Time for which a player who has joined may be elsewhere before the start, without losing the seat.</summary>
    public double PatienceBefore { get; init; } = 60;

    /// <summary>Time for which a player may be away after the start, without losing the seat. See <see cref="Seat.Away"/>.</summary>
    public double PatienceLater { get; init; } = double.PositiveInfinity;

    /// <summary>
    /// Time after which defeated players are revived at their entrance; null if they wake up in town, as everywhere else.
    /// </summary>
    public double? TimeToRise { get; init; }

    /// <summary>Price for each player; price that the player who opens the room pays instead.</summary>
    public RoomPrice Price { get; init; }
    public RoomPrice? PriceOfMaker { get; init; }

    public RoomWishes Wishes { get; init; } = new();

    /// <summary>Condition that every player has to meet, in addition to those set by the player who opened the room.</summary>
    public Predicate<Character> IsFor { get; init; } = _ => true;

    /// <summary>
    /// Whether players cannot change their gear inside, because gear decides who may enter. Costumes can always be changed.
    /// </summary>
    public bool KeepsEquipment { get; init; }
}

/// <summary>Settings chosen by the player who opens a room. Each kind of room uses only those that apply to it.</summary>
public sealed record RoomWishes
{
    public string Name { get; init; } = "";
    public string Comment { get; init; } = "";

    /// <summary>Password that other players have to enter; empty for none.</summary>
    public string Password { get; init; } = "";

    public bool CanBeWatched { get; init; }

    /// <summary>Group to which players have to belong, such as the leader's party or guild.</summary>
    public RecruitStyle Style { get; init; }

    /// <summary>Allowed ranges of level, combat power and gear quality. There is no upper limit if the maximum is not positive.</summary>
    public (int min, int max) Level { get; init; }
    public (int min, int max) Power { get; init; } = (0, -1);
    public (float min, float max) Rank { get; init; } = (0, -1);

    /// <summary>Minimum combat power for players from outside the leader's party.</summary>
    public int PowerOfStrangers { get; init; }

    public static RoomWishes Of(PvpMakeRoomRequest request, Server server) => new()
    {
        Name = Clean(request.roomName, server), Comment = Clean(request.comment, server), Password = request.password ?? "", CanBeWatched = request.inspection_ok,
        Style = request.partyOnly ? RecruitStyle.Party : request.guildOnly ? RecruitStyle.Guild : request.allianceOnly ? RecruitStyle.Alliance : RecruitStyle.AnyOne,
        Level = (request.limit_lv_min, request.limit_lv_max),
        Power = (request.combatPowerMin, request.combatPowerMax),
        Rank = (request.limitPlayerRankMin, request.limitPlayerRankMax),
    };

    /// <summary>Whether a character's level, combat power and gear are within the allowed ranges.</summary>
    public bool Fit(Character character, Server server)
    {
        if (!IsIn(Level, character.Level))
            return false;
        if (Power is (<= 0, <= 0) && Rank is (<= 0, <= 0))
            return true;
        var power = server.Get<Powers>().Of(character);
        return IsIn(Power, power.Value) && IsIn(Rank, power.EquipRank);
    }

    static string Clean(string? text, Server server)
    {
        const int most = 100;
        text = server.Tables.wordNGChatData.ChangeString(CommonUtilBase.ReplaceInvalidChars(text ?? ""));
        return text.Length > most ? text[..most] : text;
    }

    static bool IsIn<T>((T min, T max) limits, T value) where T : INumber<T> => value >= limits.min && (limits.max <= T.Zero || value <= limits.max);
}
