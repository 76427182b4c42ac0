using System.Globalization;

namespace LocalServer;

public sealed partial class Account
{
    /// <summary>Until when it holds each course, by the names of the store.</summary>
    public Dictionary<string, DateTimeOffset> Courses = [];
}

/// <summary>Courses make play more comfortable for some time. When one ends, all that no longer fits stays where it is.</summary>
public sealed class Courses : Feature
{
    const int Days = 30;

    /// <summary>The most that is left of one, on its first day.</summary>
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

    /// <summary>The courses that a character's account holds now, as flags that <see cref="PayingCourseInfo"/> knows.</summary>
    public int Of(Character character) => Of(Server.Accounts.Of(character));

    public int Of(Account account) => account.Courses.Where(course => course.Value > Server.Now).Sum(course => PayingCourseInfo.TypeOf(course.Key));

    public bool Holds(Account account, string course) => account.Courses.GetValueOrDefault(course) > Server.Now;

    /// <summary>Whether it holds all of them, which brings something more.</summary>
    public bool HasAll(Character character) => PayingCourseInfo.IsCouseType_All_(Of(character));

    /// <summary>A course lasts until midnight of its last day, so that nobody counts hours.</summary>
    public void Begin(Account account, string course)
    {
        account.Courses[course] = Server.EventTime.MomentOf(Server.EventTime.Now.Date.AddDays(Days + 1).AddSeconds(-1));
        Server.Accounts.Save(account);
    }

    // A player who plays on can carry less from that moment on, and is told.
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
