namespace LocalServer;

/// <summary>What a kind of room decides once, when a room is made. All times are seconds.</summary>
public sealed record RoomTerms
{
    /// <summary>Where it begins. It needs a row of its own in `Fields`, from number 30000 on.</summary>
    public required int Field { get; init; }

    /// <summary>Who made it; nobody when the server opens it by itself. Then it also waits for the first one to come.</summary>
    public Character? Maker { get; init; }

    /// <summary>What is played: the number of a quest, a dungeon or a rule.</summary>
    public int MasterNo { get; init; }

    public FieldVsRule Rule { get; init; } = FieldVsRule.Hunt;
    public int RuleOption { get; init; } = 1;
    public int Places { get; init; } = 1;

    /// <summary>With fewer it does not begin.</summary>
    public int LeastPlayers { get; init; } = 1;

    /// <summary>How many sides there are. With as many as places, everybody is on his own.</summary>
    public int Sides { get; init; } = 1;

    /// <summary>After this it begins by itself.</summary>
    public double Wait { get; init; }

    /// <summary>For so long it is played.</summary>
    public required int Duration { get; init; }

    /// <summary>For so long a place is kept while its owner is elsewhere, before the start.</summary>
    public double PatienceBefore { get; init; } = 60;

    /// <summary>The same once it is played.</summary>
    public double PatienceLater { get; init; } = double.PositiveInfinity;

    /// <summary>After this the fallen get up at their entrance. Without, they do what they do everywhere.</summary>
    public double? TimeToRise { get; init; }

    /// <summary>What each pays who goes in, and what its maker pays instead.</summary>
    public RoomPrice Price { get; init; }
    public RoomPrice? PriceOfMaker { get; init; }

    public RoomWishes Wishes { get; init; } = new();

    /// <summary>What is asked of everybody who would like to come, whatever its maker wishes.</summary>
    public Predicate<Character> IsFor { get; init; } = _ => true;

    /// <summary>Whether nobody changes his equipment inside, since that decides who may come. Costumes are free.</summary>
    public bool KeepsEquipment { get; init; }
}

/// <summary>What players may ask for who make a room. A kind takes what suits it.</summary>
public sealed record RoomWishes
{
    public string Name { get; init; } = "";
    public string Comment { get; init; } = "";

    /// <summary>Clients ask for it.</summary>
    public string Password { get; init; } = "";

    public bool CanBeWatched { get; init; }

    /// <summary>Who may come, by what he is to its leader.</summary>
    public RecruitStyle Style { get; init; }

    /// <summary>Without a highest value there is no limit.</summary>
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

    /// <summary>Whether somebody is strong enough, and not too strong.</summary>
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
