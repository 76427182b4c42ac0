namespace LocalServer;

/// <summary>Conditions of a room, which its kind sets when the room is made. All times are in seconds.</summary>
public sealed record RoomTerms
{
    /// <summary>Number of the first field. It needs a row of its own in `Fields`, from number 30000 on.</summary>
    public required int Field { get; init; }

    /// <summary>Character who made the room; null if the server opened it. In that case the room waits for its first player.</summary>
    public Character? Maker { get; init; }

    /// <summary>Number of the quest, dungeon or rule that is played.</summary>
    public int MasterNo { get; init; }

    public FieldVsRule Rule { get; init; } = FieldVsRule.Hunt;
    public int RuleOption { get; init; } = 1;
    public int Places { get; init; } = 1;

    /// <summary>Smallest number of players with which the room begins.</summary>
    public int LeastPlayers { get; init; } = 1;

    /// <summary>Number of sides. If there are as many as places, everybody plays alone.</summary>
    public int Sides { get; init; } = 1;

    /// <summary>Time after which the room begins by itself.</summary>
    public double Wait { get; init; }

    /// <summary>Duration of the game.</summary>
    public required int Duration { get; init; }

    /// <summary>Time for which a place is kept before the start, while its owner is elsewhere.</summary>
    public double PatienceBefore { get; init; } = 60;

    /// <summary>Time for which a place is kept after the start, while its owner is elsewhere.</summary>
    public double PatienceLater { get; init; } = double.PositiveInfinity;

    /// <summary>Time after which fallen players get up at their entrance; null if they wake up in town, as everywhere else.</summary>
    public double? TimeToRise { get; init; }

    /// <summary>Price for each player, and the price that the maker pays instead.</summary>
    public RoomPrice Price { get; init; }
    public RoomPrice? PriceOfMaker { get; init; }

    public RoomWishes Wishes { get; init; } = new();

    /// <summary>Condition for every player, in addition to the wishes of the maker.</summary>
    public Predicate<Character> IsFor { get; init; } = _ => true;

    /// <summary>Whether nobody can change gear inside, because it decides who may enter. Costumes are free.</summary>
    public bool KeepsEquipment { get; init; }
}

/// <summary>Wishes of the player who makes a room. Each kind of room uses those that suit it.</summary>
public sealed record RoomWishes
{
    public string Name { get; init; } = "";
    public string Comment { get; init; } = "";

    /// <summary>Password that other players have to enter; empty for none.</summary>
    public string Password { get; init; } = "";

    public bool CanBeWatched { get; init; }

    /// <summary>Group from which players may come, such as the leader's party or guild.</summary>
    public RecruitStyle Style { get; init; }

    /// <summary>Allowed ranges of level, power and quality of gear. Without a positive highest value there is no upper limit.</summary>
    public (int min, int max) Level { get; init; }
    public (int min, int max) Power { get; init; } = (0, -1);
    public (float min, float max) Rank { get; init; } = (0, -1);

    public static RoomWishes Of(PvpMakeRoomRequest request, Server server) => new()
    {
        Name = Clean(request.roomName, server), Comment = Clean(request.comment, server), Password = request.password ?? "", CanBeWatched = request.inspection_ok,
        Style = request.partyOnly ? RecruitStyle.Party : request.guildOnly ? RecruitStyle.Guild : request.allianceOnly ? RecruitStyle.Alliance : RecruitStyle.AnyOne,
        Level = (request.limit_lv_min, request.limit_lv_max),
        Power = (request.combatPowerMin, request.combatPowerMax),
        Rank = (request.limitPlayerRankMin, request.limitPlayerRankMax),
    };

    /// <summary>Whether a character's level, power and gear are within the allowed ranges.</summary>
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
