using System.Globalization;

namespace LocalServer;

public sealed partial class Account
{
    /// <summary>End of each plan that the account holds, by its name in the store.</summary>
    public Dictionary<string, DateTimeOffset> Courses = [];
}

/// <summary>
/// Paid plans, which make the game more comfortable for some time. When one ends, everything that does not fit any more stays where it is.
/// </summary>
public sealed class Courses : Feature
{
    const int Days = 30;

    /// <summary>Longest time that a plan can have left, on its first day.</summary>
    public static readonly TimeSpan Length = TimeSpan.FromDays(Days + 1);

    DateTimeOffset _looked;

    public Courses(Server server) : base(server)
    {
        OnAccountWeb("utility/usercourse_integration", (account, _) => WebAnswer.Json(account.Courses.Where(course => course.Value > server.Now).Select(course => new
        {
            subscription_type = course.Key, is_trial = false, is_pending = false,
            limit_dt = server.EventTime.Of(course.Value).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
        })));
        On<ShopCourseAffectRequest>((session, _) =>
        {
            session.Player?.ShowStatus();
            session.Send(new ShopCourseAffectResponse { result = ServerApiResult.GAMEAPIRESULT_OK });
        });
        _looked = server.Now;
        server.World.Due += LookForEnds;
    }

    /// <summary>Plans that a character's account holds now, as flags of <see cref="PayingCourseInfo"/>.</summary>
    public int Of(Character character) => Of(Server.Accounts.Of(character));

    public int Of(Account account) => account.Courses.Where(course => course.Value > Server.Now).Sum(course => PayingCourseInfo.TypeOf(course.Key));

    public bool Holds(Account account, string course) => account.Courses.GetValueOrDefault(course) > Server.Now;

    /// <summary>Whether the account holds all plans, which has additional benefits.</summary>
    public bool HasAll(Character character) => PayingCourseInfo.IsCouseType_All_(Of(character));

    /// <summary>Starts a plan. It lasts until midnight of its last day, so that players do not have to count hours.</summary>
    public void Begin(Account account, string course)
    {
        account.Courses[course] = Server.EventTime.MomentOf(Server.EventTime.Now.Date.AddDays(Days + 1).AddSeconds(-1));
        Server.Accounts.Save(account);
    }

    // Players who are online when a plan ends are told, since they can carry less from then on.
    void LookForEnds()
    {
        var now = Server.Now;
        foreach (var player in Server.World.Players.ToArray())
        {
            if (Server.Accounts.Of(player.Character).Courses.Values.Any(end => end > _looked && end <= now))
                player.ShowStatus();
        }
        _looked = now;
    }
}
