using GELM;
using static GuildSkillElement;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Guardians: monsters that strengthen the members of a guild and defend its forts. Members deliver the items for summoning them; the
/// master and deputies summon and train them, and appoint one to represent the guild.
/// </summary>
public sealed partial class GuildGuardians : Feature
{
    readonly Guilds _guilds;

    public GuildGuardians(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        RegisterDeliveries();
        RegisterFacilities();
        OnPlayer<GuildGuardianGetInfoRequest>((player, _) => Show(player));
        OnPlayer<GuildGuardianGetRequest>((player, request) =>
            player.Session.Send(new GuildGuardianGetResponse { Info = Summon(player.Character, request.guardian_no) }));
        OnPlayer<GuildGuardianLvUpRequest>((player, request) => Answer<GuildGuardianLvUpResponse>(player,
            With(player, request.uid, (guild, guardian) => Raise(player, guild, guardian))));
        OnPlayer<GuildGuardianStUpConfirmRequest>((player, request) =>
            player.Session.Send(new GuildGuardianStUpConfirmResponse { result = With(player, request.uid, (_, guardian) => Check(guardian, request)) }));
        OnPlayer<GuildGuardianStUpRequest>((player, request) => Answer<GuildGuardianStUpResponse>(player,
            With(player, request.uid, (guild, guardian) => Train(guild, guardian, request))));
        OnPlayer<GuildGuardianChangeRequest>((player, request) => Answer<GuildGuardianChangeResponse>(player, With(player, request.uid, (guild, guardian) =>
        {
            foreach (var other in guild.Guardians)
                other.IsAppointed = other == guardian;
            return Keep(guild);
        })));
        OnPlayer<GuildGuardianReleaseRequest>((player, request) => Answer<GuildGuardianReleaseResponse>(player, With(player, request.uid, (guild, guardian) =>
        {
            guild.Guardians.Remove(guardian);
            return Keep(guild);
        })));
        server.Get<Bonuses>().Add(AddGift);
        _guilds.Merging += Merge;
    }

    /// <summary>Number of guardians that a guild can have.</summary>
    public int DensOf(Guild guild) => Server.Tables.constData.guildGuardianCageCount + BuffOf(guild).cage;

    static bool Keeps(Guild guild) => guild.LevelOf(SkillKind.GUARDIAN) > 0;

    void Show(Player player)
    {
        GuardianData[] told = _guilds.Of(player.Character) is { } guild ? [.. guild.Guardians.Select(guardian => guardian.Told())] : [];
        player.GuardianExp = told.ToDictionary(guardian => guardian.uid, guardian => guardian.exp);
        player.Session.Send(new GuildGuardianGetInfoResponse { infoS = told });
    }

    /// <summary>Changes a guardian, if the player is master or deputy of its guild.</summary>
    ServerApiResult With(Player player, long uid, Func<Guild, Guardian, ServerApiResult> change) =>
        _guilds.LedBy(player.Character) is not { } guild ? GAMEAPIRESULT_PARTY_PERMISSION_ERROR
        : guild.Guardians.Find(guardian => guardian.Uid == uid) is not { } guardian ? GAMEAPIRESULT_INVAILD_PARAMETER
        : change(guild, guardian);

    /// <summary>Saves a guild after a change to its guardians, and updates the members' bonuses.</summary>
    ServerApiResult Keep(Guild guild)
    {
        _guilds.Save(guild);
        _guilds.Recalculate(guild);
        return GAMEAPIRESULT_OK;
    }

    GuardianGetData Summon(Character own, int no)
    {
        if (_guilds.LedBy(own) is not { } guild || !Keeps(guild) || guild.Guardians.Count >= DensOf(guild) || KindOf(no) is not { } kind
            || Array.Exists(kind.items, item => guild.Delivered(no, item.no) < item.amount))
            return default;
        foreach (var item in kind.items.Where(item => item.amount > 0))
            guild.Deliveries[no][item.no] -= item.amount;
        guild.Guardians.Add(new() { Uid = ++guild.LastGuardian, Monster = kind.mob_no });
        var isFirst = guild.KnownGuardians.Add(kind.mob_no);
        _guilds.Save(guild);
        return new() { mob_no = kind.mob_no, first = isFirst };
    }

    ServerApiResult Raise(Player player, Guild guild, Guardian guardian)
    {
        // Refuses if another leader has just raised the guardian's level, because the guild would pay for a second level by mistake.
        if (player.GuardianExp.GetValueOrDefault(guardian.Uid, guardian.Exp) != guardian.Exp)
            return GAMEAPIRESULT_INVAILD_STATE;
        var levels = Server.Tables.guardianLevelsData;
        if (levels.Find(guardian.Exp) is not { } level || levels.FindFromLevel(level.level + 1) is not { } next)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (guild.Points < next.exp - level.exp)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        guardian.Exp = next.exp;
        _guilds.Spend(guild, next.exp - level.exp);
        player.GuardianExp[guardian.Uid] = next.exp;
        return GAMEAPIRESULT_OK;
    }

    // The request contains the total points for each value. Points that are already spent cannot be taken back.
    ServerApiResult Check(Guardian guardian, GuildGuardianStatusRequest wish)
    {
        long sum = (long)wish.mhp + wish.atk + wish.matk + wish.def + wish.mdef + wish.cri;
        return wish.mhp < guardian.Hp || wish.atk < guardian.Atk || wish.matk < guardian.MAtk
            || wish.def < guardian.Def || wish.mdef < guardian.MDef || wish.cri < guardian.Hit
            ? GAMEAPIRESULT_INVAILD_PARAMETER
            : sum > (Server.Tables.guardianLevelsData.Find(guardian.Exp)?.point ?? 0) ? GAMEAPIRESULT_TOO_LOW_AMOUNT
            : GAMEAPIRESULT_OK;
    }

    ServerApiResult Train(Guild guild, Guardian guardian, GuildGuardianStatusRequest wish)
    {
        if (Check(guardian, wish) is not GAMEAPIRESULT_OK and var refusal)
            return refusal;
        guardian.Hp = wish.mhp;
        guardian.Atk = wish.atk;
        guardian.MAtk = wish.matk;
        guardian.Def = wish.def;
        guardian.MDef = wish.mdef;
        guardian.Hit = wish.cri;
        return Keep(guild);
    }

    /// <summary>
    /// Creates a guardian as an opponent in a fight. It is as strong as the given monster, plus the percentage that it has gained by
    /// training.
    /// </summary>
    public MonsterElement? AsMonster(Guild guild, Guardian guardian, MonsterElement match)
    {
        if (StrengthOf(guild, guardian) is not { } strength)
            return null;
        var kind = Server.Tables.monsterData.Find(guardian.Monster)!;
        var monster = kind.Clone();
        monster.ai_skill_set_id = match.ai_skill_set_id;
        monster.monsteraction_no = match.monsteraction_no;
        monster.level_no = match.level_no;
        monster.status_mhp = (long)(match.status_mhp * Growth(strength.Hp, kind.status_mhp));
        monster.weapon_min_atk = (int)(match.weapon_min_atk * Growth(strength.Atk, kind.weapon_min_atk));
        monster.weapon_min_magatk = monster.weapon_min_atk;
        monster.weapon_max_atk = (int)(match.weapon_max_atk * Growth(strength.MostAtk, kind.weapon_max_atk));
        monster.weapon_max_magatk = monster.weapon_max_atk;
        monster.protector_phydef = (int)(match.protector_phydef * Growth(strength.Def, kind.protector_phydef));
        monster.protector_magdef = (int)(match.protector_magdef * Growth(strength.MDef, kind.protector_magdef));
        return monster;

        // The gain is limited, so that a few players can always defeat the guardian.
        static double Growth(long now, long before) => Math.Clamp((double)now / Math.Max(before, 1), 1, 1.6);
    }

    GuardianStrength? StrengthOf(Guild guild, Guardian guardian) =>
        Server.Tables.monsterData.Find(guardian.Monster) is { } monster && Server.Tables.guildGuardianInfoListData.Find(guardian.Monster) is { } info
            ? GuardianStrength.Of(monster, info, guardian.Told(), BuffOf(guild)) : null;

    void AddGift(Character character, BuffAffectInfo sum)
    {
        if (_guilds.Of(character) is not { } guild || guild.Guardians.Find(guardian => guardian.IsAppointed) is not { } guardian
            || StrengthOf(guild, guardian) is not { } strength)
            return;
        var gift = strength.ForMembers;
        sum.addMHP += gift.Hp;
        sum.addHit += gift.Hit;
        sum.addAtkToPlayer += gift.Atk;
        sum.addAtkToMob += gift.Atk;
        sum.addMatkToPlayer += gift.MAtk;
        sum.addMatkToMob += gift.MAtk;
        sum.addDefToPlayer += gift.Def;
        sum.addDefToMob += gift.Def;
        sum.addMdefToPlayer += gift.MDef;
        sum.addMdefToMob += gift.MDef;
    }

    // When guilds merge, all guardians are kept, even if the guild then has more than allowed. It cannot summon further ones until there is
    // room.
    void Merge(Guild guest, Guild host)
    {
        foreach (var guardian in guest.Guardians)
        {
            guardian.Uid = ++host.LastGuardian;
            guardian.IsAppointed = false;
            host.Guardians.Add(guardian);
            host.KnownGuardians.Add(guardian.Monster);
        }
        foreach (var (no, items) in guest.Deliveries)
        {
            foreach (var (item, count) in items)
                Bring(host, no, item, count);
        }
        foreach (var (type, exp) in guest.Facilities)
            host.Facilities[type] = host.Facilities.GetValueOrDefault(type) + exp;
    }

    GuildGuardianElement? KindOf(int no) => Array.Find(Server.Tables.guildGuardianData.elements, kind => kind.id == no);
}

public partial class Player
{
    /// <summary>
    /// Experience of each guardian when the player last looked at it. If it has changed since, another leader has trained the guardian.
    /// </summary>
    public Dictionary<long, long> GuardianExp { get; set; } = [];
}
