using static ServerApiResult;

namespace LocalServer;

// The picture of a guild, large and as it stands above heads. Both come by the web; the master says when they count.
public sealed partial class Guilds
{
    const string Emblem = "guild_icon.png", SmallEmblem = "guild_overhead_icon.png";
    const int Side = 128, SmallSide = 32;

    readonly Dictionary<(long guild, string name), byte[]> sentEmblems = [];

    void Emblems()
    {
        OnAccountWeb("ImageUpload/post_at_guild", (account, form) => WebAnswer.Json(new { result = TakeEmblem(account, form) }));
        OnPlayer<GuildImageUploadedRequest>((player, _) => Answer<GuildImageUploadedRespons>(player, ShowEmblem(player.Character)));
        OnPlayer<GuildImageCancelUploadedRequest>((player, _) => Answer<GuildImageCancelUploadedRespons>(player,
            RuledBy(player.Character) is { } guild ? ChangeEmblem(guild) : GAMEAPIRESULT_PARTY_PERMISSION_ERROR));
        OnPlayer<GuildCdnPathRequest>((player, request) => player.Session.Send(new GuildCdnPathRespons
        {
            result = GAMEAPIRESULT_OK, guild_no = request.guild_no, path = Find(request.guild_no)?.PictureFolder,
        }));
        Ending += guild => Server.Get<Pictures>().Replace(guild.PictureFolder);
    }

    bool TakeEmblem(Account account, WebRequest form)
    {
        if (!int.TryParse(form["character_no"], out var no) || Server.Characters.Find(account, no) is not { } master || RuledBy(master) is not { } guild
            || form["image_name"] is not { } name || name is not (Emblem or SmallEmblem)
            || Pictures.Read(form["attachment"], name == Emblem ? Side : SmallSide) is not { } picture)
            return false;
        sentEmblems[(guild.No, name)] = picture;
        return true;
    }

    ServerApiResult ShowEmblem(Character master)
    {
        if (RuledBy(master) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        return sentEmblems.Remove((guild.No, Emblem), out var large) && sentEmblems.Remove((guild.No, SmallEmblem), out var small)
            ? ChangeEmblem(guild, (Emblem, large), (SmallEmblem, small)) : GAMEAPIRESULT_INVAILD_STATE;
    }

    ServerApiResult ChangeEmblem(Guild guild, params (string, byte[])[] pictures)
    {
        Server.Database.Together(() =>
        {
            guild.PictureFolder = Server.Get<Pictures>().Replace(guild.PictureFolder, pictures);
            Save(guild);
        });
        foreach (var member in guild.Members)
            Renew(member.No);
        return GAMEAPIRESULT_OK;
    }
}
