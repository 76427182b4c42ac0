using static GuildStyleElement.EffectType;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Guild styles: bonuses for all members, which a guild chooses for a number of days.</summary>
public sealed class GuildStyles : Feature
{
    const int Thousandths = 1000;

    readonly Guilds _guilds;

    public GuildStyles(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnPlayer<GuildStyleListRequest>((player, _) => player.Session.Send(new GuildStyleListResponse
        {
            result = GAMEAPIRESULT_OK, infoS = _guilds.Of(player.Character) is { } guild && StyleOf(guild) is { } style
                ? [new() { style_no = style.style_no, rest_ms = (long)(guild.Style!.Until - Server.Now).TotalMilliseconds, isCancel = true }] : [],
            status_infoS = _guilds.Of(player.Character) is { } own ? Known(own) : [],
        }));
        OnPlayer<GuildStyleUseRequest>((player, request) => Answer<GuildStyleUseResponse>(player, Live(player.Character, request.style_no, request.day)));
        OnCommand("GuildStyleUseCheck", (session, args) =>
        {
            if (session.Player is not { } player || _guilds.Of(player.Character) is not { } guild || StyleOf(guild) is not { } style || args is not [var kind, ..]
                || kind != $"{(int)style.effect_type}")
                return [0, 0, 0, 0];
            GuildUtil.CalcStyleLevelInfo(style.style_no, guild.StyleDays[style.style_no], Server.Tables, out var level, out _, out _);
            var (first, second) = ValuesOf(guild, style);
            return [style.style_no, level, (int)MathF.Round(first * Thousandths), (int)MathF.Round(second * Thousandths)];
        });
        // When guilds merge, the remaining days of a guild style are refunded in guild points.
        _guilds.Merging += (guest, _) => guest.Points += StyleOf(guest) is { } style ? (long)(guest.Style!.Until - Server.Now).TotalDays * style.base_cost : 0;
        Server.Get<Bonuses>().Add((character, sum) =>
        {
            if (_guilds.Of(character) is not { } guild || StyleOf(guild) is not { } style)
                return;
            var (first, second) = ValuesOf(guild, style);
            switch (style.effect_type)
            {
                case MERCENARY:
                    sum.addPhyDamageUpRate += first;
                    sum.addMagDamageUpRate += first;
                    break;
                case MERCHANT:
                    sum.addSellBonusRate += first;
                    sum.addItemDropRate += second;
                    break;
                case INQUIRY:
                    sum.addExpRate += first;
                    sum.addJobExpRate += second;
                    break;
                case GUARD:
                    sum.addPlayerDefRate += first;
                    break;
                case SELF_PROTECT:
                    sum.addDefRate += first;
                    sum.addMagDefRate += first;
                    break;
            }
        });
    }

    GuildStyleElement? StyleOf(Guild guild) => guild.Style is { } chosen && chosen.Until > Server.Now ? Server.Tables.guildStyleData.Find(chosen.No) : null;

    (float first, float second) ValuesOf(Guild guild, GuildStyleElement style) => GuildUtil.GetStyleValues(style, guild.StyleDays[style.style_no], Server.Tables);

    static GuildStyleStatusInfo[] Known(Guild guild) => [.. guild.StyleDays.Select(style => new GuildStyleStatusInfo { style_no = style.Key, exp = style.Value })];

    ServerApiResult Live(Character own, int styleNo, int days)
    {
        if (_guilds.LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Tables.guildStyleData.Find(styleNo) is not { } style || days < style.min_day || days > style.max_day
            || !GuildUtil.isEnableGuildStyle(style, Known(guild), Server.Tables))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // A guild style that was paid for lasts until its end, and cannot be replaced earlier.
        if (StyleOf(guild) is not null)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (guild.Points < (long)style.base_cost * days)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        guild.Style = new(styleNo, Server.Now.AddDays(days));
        guild.StyleDays[styleNo] = guild.StyleDays.GetValueOrDefault(styleNo) + days;
        _guilds.Spend(guild, (long)style.base_cost * days);
        _guilds.Recalculate(guild);
        return GAMEAPIRESULT_OK;
    }
}
