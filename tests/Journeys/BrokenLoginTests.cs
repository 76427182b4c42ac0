/// <summary>Whatever the server fails to do during a login, the player gets on.</summary>
public sealed class BrokenLoginTests : FieldJourney
{
    /// <summary>
    /// The comparison in Break is by exact type, so a request of a derived type would pass through
    /// untouched. The order here is just the order in which the test breaks them.
    /// </summary>
    static readonly Type[] Steps =
    [
        typeof(AuthRequest), typeof(GetProcessMappingRequest), typeof(CharaChangeRequest), typeof(MobfieldInRequest), typeof(PushNotificationSetupRequestPacket),
        typeof(ChrInfoRequestPacket), typeof(ChrStatRequestPacket), typeof(PvpRoomDetailRequest), typeof(QuestAcceptListRequest), typeof(QuestClearListRequest),
        typeof(AchieveClearListRequest), typeof(FortInfoListRequest), typeof(ChatGroupJoinedListRequest), typeof(CharSpecialBonusInfoRequest),
    ];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EachStepMayFail(bool isCut)
    {
        foreach (var step in Steps)
        {
            // The check for a message further down must see what this login caused, not what an
            // earlier step left behind.
            Messages.Clear();
            var isBroken = Break(step, isCut);
            LogIn();
            // Being in the field is not enough, because the chosen request may come later than
            // that. The wait ends once the request was swallowed and the player is either playing
            // or out.
            Until(() => isBroken() && (IsPlaying || IsOut), $"{step}, or to a way on after it");
            if (!IsPlaying)
            {
                // A player who was thrown out must have been told something. The second login
                // works because the trap catches a single request, and it gives LogOut a player to
                // take out.
                Assert.NotEmpty(Messages);
                EnterField();
            }
            LogOut();
        }
    }

    // The next message of a kind ends the connection, or nobody hears it.
    Func<bool> Break(Type step, bool isCut)
    {
        var isOver = false;
        // The handler and the returned function share isOver. The first matching request sets it,
        // and from then on the handler lets everything pass, so that a repeated request or a new
        // login succeeds.
        Server.Requests.Swallows = (session, request) =>
        {
            if (isOver || request.GetType() != step)
                return false;
            isOver = true;
            if (isCut)
                session.End();
            return true;
        };
        return () => isOver;
    }
}
