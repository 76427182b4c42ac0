using static GetCharacterProfileRespons;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Sends players the profile and appearance of other characters, whether these are online or not.</summary>
public sealed class Profiles : Feature
{
    const int MostLetters = 200;

    public Profiles(Server server) : base(server)
    {
        OnPlayer<GetCharacterProfileRequest>((player, request) => player.Session.Send(new GetCharacterProfileRespons
        {
            info = server.Characters.Find(request.character_no) is { } character ? Of(character, player) : new() { character_no = request.character_no },
        }));
        OnPlayer<SetCharacterProfileRequest>((player, request) =>
            Answer<SetCharacterProfileRespons>(player, Introduce(player.Character, request.message ?? "")));
        OnPlayer<InspectionDisplayFlagRequestPacket>((player, _) =>
            player.Session.Send(new InspectionDisplayFlagResponsePacket { isRelease = !player.Character.HidesPower }));
        OnPlayer<InspectionDisplayRequestPacket>((player, request) =>
        {
            player.Character.HidesPower = !request.display;
            server.Characters.Save(player.Character);
            if (player.Character.HidesPower)
                server.Get<Rankings>().ForgetPower(player.Character);
            Answer<InspectionDisplayResponsePacket>(player, GAMEAPIRESULT_OK);
        });
        OnPlayer<NearCharacterInfoRequest>((player, _) => player.Session.Send(new NearCharacterInfoResponse
        {
            infoS = [.. player.Field.Players.Where(player.Sees).Select(other => (other.Seat, info: Of(other.Character, player)))
                .Select(near => new NearCharacterInfoResponse.NearCharacterInfo
            {
                name = near.info.character_name, player_no = near.info.character_no, seat_no = near.Seat, level = near.info.level, job_no = near.info.job_no,
                is_logined = true, login_date = near.info.login_date, autohunt_flag = near.info.autohunt_flag, message = near.info.message, cdn_dir = near.info.cdn_dir,
            })],
        }));
        OnPlayer<CharacterLooksInfoRequestPacket>((player, request) =>
            player.Session.Send(Looks.Told(server.Characters.Find(request.character_no), server)));
    }

    /// <summary>Returns the profile of a character, with everything that the asking player may see.</summary>
    public CharacterProfileInfo Of(Character character, Player asker)
    {
        var player = Server.World.Find(character.No);
        var status = player?.Status ?? Numbers.Of(character, Server.Get<Bonuses>().Of(character), Server);
        var isShown = !character.HidesPower || player == asker;
        var guild = Server.Get<Guilds>().Of(character);
        return new()
        {
            character_no = character.No,
            character_name = character.Name,
            guild_no = guild?.Id ?? 0,
            guild_name = guild?.Name,
            guild_level = guild?.Level ?? 0,
            guild_leader_no = guild?.Master.No ?? 0,
            alli_no = Server.Get<Alliances>().Of(guild)?.Id ?? 0,
            guild_join_date = guild?.Find(character.No)!.Joined.LocalDateTime ?? default,
            level = character.Level,
            job_no = character.Job,
            job_level = character.JobLevel,
            message = character.Words,
            solo_ranking_trophy_id = character.Trophy,
            release_enabled = !character.HidesPower,
            inspection_index = isShown ? status.inspection : 0,
            equipRank = isShown ? status.equipRank : 0,
            create_date = character.Created.ToUnixTimeSeconds(),
            cdn_dir = character.FolderForClients(),
            is_login = Server.Presence.IsThere(character.No),
            chanel_no = character.Channel,
            login_date = character.LastVisit.LocalDateTime,
            autohunt_flag = player?.AutoFlag ?? 0,
        };
    }

    ServerApiResult Introduce(Character character, string words)
    {
        if (words.Length > MostLetters)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        character.Words = words;
        Server.Characters.Save(character);
        return GAMEAPIRESULT_OK;
    }
}
