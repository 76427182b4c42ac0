using System.Globalization;

namespace LocalServer;

public sealed partial class Account
{
    /// <summary>End time of each active subscription, by its name in the store.</summary>
    public Dictionary<string, DateTimeOffset> Courses = [];
}

/// <summary>
/// Paid subscriptions, which make the game more comfortable for a limited time. When a subscription ends, everything that is now above the
/// limits stays where it is.
/// </summary>
public sealed class Courses : Feature
{
    const int Days = 30;

    /// <summary>Maximum remaining time of a subscription, reached on its first day.</summary>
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

    /// <summary>Active subscriptions of a character's account, as flags of <see cref="PayingCourseInfo"/>.</summary>
    public int Of(Character character) => Of(Server.Accounts.Of(character));

    public int Of(Account account) => account.Courses.Where(course => course.Value > Server.Now).Sum(course => PayingCourseInfo.TypeOf(course.Key));

    public bool Holds(Account account, string course) => account.Courses.GetValueOrDefault(course) > Server.Now;

    /// <summary>Whether the account has all subscriptions, which brings additional benefits.</summary>
    public bool HasAll(Character character) => PayingCourseInfo.IsCouseType_All_(Of(character));

    /// <summary>Starts a subscription. It lasts until midnight of its last day, so that players do not have to remember the hour.</summary>
    public void Begin(Account account, string course)
    {
        account.Courses[course] = Server.EventTime.MomentOf(Server.EventTime.Now.Date.AddDays(Days + 1).AddSeconds(-1));
        Server.Accounts.Save(account);
    }

    // Notifies online players when their subscription ends, because they can carry less from then on.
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
