using System.Globalization;
using System.Text;

namespace LocalServer;

/// <summary>Lists, creates, renames and deletes the characters of an account.</summary>
public sealed class CharacterDesk : Feature
{
    /// <summary>Number of free character slots of an account. Further slots are sold.</summary>
    public const int FreePlaces = 5;

    const int FirstJob = 1;

    /// <summary>Unicode letters that look like a space, and are not allowed in names.</summary>
    const string Blanks = "\u115f\u1160\u2800\u3164\uffa0";

    /// <summary>Prefix of staff names. Clients hide players with such names from the list of nearby players.</summary>
    const string OfStaff = "GM";

    /// <summary>Value that tells clients that the total number of deleted characters is not limited.</summary>
    const int NoLimit = -1;

    public CharacterDesk(Server server) : base(server)
    {
        On<ChrListRequestPacket>((session, _) => List(session));
        On<ChrAddRequestPacket>((session, request) =>
        {
            var (result, no) = Create(session.Account!, request);
            session.Send(new ChrAddResponsePacket { inResult = result, characterNo = no });
        });
        On<CharaDelRequest>((session, request) => session.Send(new CharaDelResponse { result = Delete(session.Account!, request.playerNo) }));
        On<AccountDailyCharacterDeleteCountRequestPacket>((session, _) => session.Send(new AccountDailyCharacterDeleteCountResponsePacket
        {
            count = DeletedToday(session.Account!),
            remain_count = NoLimit,
        }));
        OnCommand("RenameSelf", (session, args) => [(int)Rename(session.Account!, args.TryInt(0) ?? 0, args.ElementAtOrDefault(1) ?? "")]);
        // Whether the player may create further characters. This requires that one character has completed the tutorial.
        On<TutorialClearCheckRequestPacket>((session, _) => session.Send(new TutorialClearCheckResponsePacket
        {
            result = server.Characters.Of(session.Account!).Concat(server.Characters.DeletedOf(session.Account!))
                .Any(character => character.Achievements.Contains(server.Tables.constData.tutorialClearAchieveNo)),
        }));
        // Selects the character with which the player enters the game. If it has been deleted in the meantime, no other one is selected
        // instead.
        On<CharaChangeRequest>((session, request) => Choose(session.Account!, server.Characters.Find(session.Account!, request.playerNo)?.No ?? 0));
    }

    /// <summary>
    /// Raised inside the transaction that deletes a character. Features remove the character from its groups here. A restored character
    /// does not return to them.
    /// </summary>
    public event Action<Character>? Deleting;

    /// <summary>Number of characters that a player may delete per day; 0 for no limit.</summary>
    int MostDeletions => Server.Tables.constData.characterDailyDelete;

    /// <summary>Returns a free name for a character: the given one with a number added.</summary>
    public static string NameLike(string name, Server server)
    {
        var most = server.Tables.constData.maxPlayerNameChar;
        // Reads all names only once. Otherwise, thousands of numbered ones would stop the world for seconds.
        var taken = server.Characters.Names().Select(Plain).ToHashSet(StringComparer.Create(CultureInfo.InvariantCulture, CompareOptions.None));
        for (var number = 2; ; number++)
        {
            var end = number.ToString(CultureInfo.InvariantCulture);
            var like = name[..Math.Min(name.Length, most - end.Length)] + end;
            if (!taken.Contains(Plain(like)))
                return like;
        }
    }

    // The appearance of the characters is sent before their list, because the client ignores it afterwards.
    void List(Session session)
    {
        var account = session.Account!;
        var characters = Server.Characters.Of(account);
        foreach (var character in characters)
            session.Send(Looks.Listed(character, Server));
        session.Send(new ChrListResponsePacket
        {
            inChrMax = (byte)ShopGoods.PlacesOf(account),
            inLastLoginCharacterNo = account.LastCharacter,
            charaCreateCount = account.MadeCharacters,
            inCharaInfo = [.. characters.Select(Show)],
        });
    }

    ChrListResponsePacket.LoginCharacterInfo Show(Character character)
    {
        var guild = Server.Get<Guilds>().Of(character);
        return new()
        {
            inCharaNo = character.No,
            inCharaName = character.Name,
            inGender = (byte)character.Sex,
            inHairStyle = (short)character.Hair,
            inHairColor = (byte)character.HairColor,
            inSkinColor = (byte)character.SkinColor,
            inJobNo = character.Job,
            inLv = (short)character.Level,
            // Players are asked for a channel of this map, unless it is 0. Copies of maps have no channels.
            inFieldNo = Server.Get<Entries>().ReturnsToCopy(character) ? 0 : character.Field,
            need_rename = character.NeedsName,
            guild_name = guild?.Name,
            is_alone_in_guild = guild?.Members.Count == 1,
        };
    }

    (ChrAddResponsePacket.ChrAddResult, int) Create(Account account, ChrAddRequestPacket request)
    {
        var name = request.outName?.Trim() ?? "";
        // On servers where new players start playing at once, the first character is created without a name and named later.
        var isNameless = name.Length == 0 && account.MadeCharacters == 0 && Server.Tables.constData.enableAutoCreateFirstChara;
        if (isNameless)
            name = NameLike("Newcomer", Server);
        if (!IsForPlayers(name, Server))
            return (ChrAddResponsePacket.ChrAddResult.NAME_FAILED, 0);
        if (IsTaken(name))
            return (ChrAddResponsePacket.ChrAddResult.NAME_EXIST, 0);
        var most = Server.Tables.constData.characterCreateMaxCount;
        if (Server.Characters.Of(account).Count >= ShopGoods.PlacesOf(account) || request.outJobNo != FirstJob || most > 0 && account.MadeCharacters >= most)
            return (ChrAddResponsePacket.ChrAddResult.FAILED, 0);

        var character = new Character
        {
            Account = account.No,
            Name = name,
            NeedsName = isNameless,
            Created = Server.Now,
            Sex = request.outGender,
            Face = request.faceNo,
            Hair = request.outHairStyle,
            HairColor = request.outHairColor,
            SkinColor = request.outSkinColor,
            // The tutorial has no map of its own, so it counts as completed from the start. Otherwise the client would wait for it to end.
            Achievements = [Server.Tables.constData.tutorialClearAchieveNo],
        };
        if (!Looks.Exists(character, Server.Tables))
            return (ChrAddResponsePacket.ChrAddResult.FAILED, 0);
        Server.Database.Transact(() =>
        {
            Places.Home(Server).Put(character);
            character.HomeField = character.Field;
            character.HomeEntrance = Places.Home(Server).Entrance;
            Server.Characters.Add(character);
            Wardrobe.DressNewcomer(character, Server);
            Server.Characters.Save(character);
            account.MadeCharacters++;
            Server.Accounts.Save(account);
        });
        return (ChrAddResponsePacket.ChrAddResult.SUCCESS, character.No);
    }

    PacketResult Delete(Account account, int no)
    {
        if (Server.Characters.Find(account, no) is not { } character || Server.World.Find(no) is not null)
            return PacketResult.PACKET_RES_NG;
        if (MostDeletions > 0 && DeletedToday(account) >= MostDeletions)
            return PacketResult.PACKET_RES_NG;
        Server.Database.Transact(() =>
        {
            account.Deletions = DeletedToday(account) + 1;
            account.DeletionDay = Server.EventTime.Today;
            Server.Accounts.Save(account);
            Part(character);
            if (account.LastCharacter == no)
                Choose(account, 0);
        });
        Server.Presence.Leave(character);
        return PacketResult.PACKET_RES_OK;
    }

    void Part(Character character)
    {
        Deleting?.Invoke(character);
        Server.Characters.Delete(character);
    }

    /// <summary>Removes deleted characters from their groups. Older server versions deleted characters without doing so.</summary>
    public void PartWithOthers() => Server.Database.Transact(() => Server.Characters.StillSomewhere().ForEach(Part));

    int DeletedToday(Account account) => account.DeletionDay == Server.EventTime.Today ? account.Deletions : 0;

    // This renaming is free, because the game demands it and not the player.
    ServerApiResult Rename(Account account, int no, string name)
    {
        if (Server.Characters.Find(account, no) is not { NeedsName: true } character)
            return ServerApiResult.GAMEAPIRESULT_FAIL;
        if (!IsForPlayers(name, Server) || IsTaken(name, character))
            return ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER;
        character.Name = name;
        character.NeedsName = false;
        Server.Characters.Save(character);
        return ServerApiResult.GAMEAPIRESULT_OK;
    }

    void Choose(Account account, int no)
    {
        if (account.LastCharacter == no)
            return;
        account.LastCharacter = no;
        Server.Accounts.Save(account);
    }

    /// <summary>
    /// Whether a name, or one that looks like it, is taken. Names of NPCs count as taken too: a player who posed as an NPC could deceive
    /// newcomers.
    /// </summary>
    internal bool IsTaken(string name, Character? own = null) => Server.Characters.Exists(name, own) || Server.Tables.npcData.elements.Any(person =>
    {
        var (english, japanese) = Server.Names.Of("NPCs", person.npcNo, 1, person.name);
        return AreAlike(name, english) || AreAlike(name, japanese);
    });

    /// <summary>
    /// Whether players could mistake one name for the other. Upper and lower case, full-width letters and invisible characters make no
    /// difference.
    /// </summary>
    internal static bool AreAlike(string name, string other) =>
        CultureInfo.InvariantCulture.CompareInfo.Compare(Plain(name), Plain(other), CompareOptions.None) == 0;

    internal static bool IsForPlayers(string name, Server server) => IsName(name, server) && !Spelled(name).StartsWith(OfStaff, StringComparison.Ordinal);

    // Invisible letters and symbols, which are ignored when names are compared, are not allowed in names.
    internal static bool IsName(string name, Server server) =>
        name.Length > 0 && name.Length <= server.Tables.constData.maxPlayerNameChar
        && name.All(letter => !char.IsWhiteSpace(letter) && !Blanks.Contains(letter) && letter is not ('<' or '>' or '[' or ']')
            && char.GetUnicodeCategory(letter) is not (UnicodeCategory.Surrogate or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned)
            && !AreAlike($"{letter}", ""))
        && Array.TrueForAll([name, Plain(name)], form => server.Tables.wordNGChatData.ChangeString(form) == form);

    // A truncated name may end with half a character (a lone surrogate), which cannot be normalised. Enumerating runes replaces it.
    static string Spelled(string name) => string.Concat(name.EnumerateRunes()).Normalize(NormalizationForm.FormKC);

    static string Plain(string name) => Spelled(name).ToLowerInvariant();
}
