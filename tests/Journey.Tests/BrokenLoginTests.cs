using LocalServer;

/// <summary>Whatever the server does not do during a login, the player gets on.</summary>
public sealed class BrokenLoginTests : JourneyTest
{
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
        Run(MakeCharacter("Juniper"));
        foreach (var step in Steps)
        {
            Messages.Clear();
            var isBroken = Break(step, isCut);
            LogIn();
            Until(() => IsPlaying || IsBack, $"way on after {step}");
            Assert.True(isBroken(), $"{step} was not sent.");
            if (!IsPlaying)
            {
                Assert.NotEmpty(Messages);
                LogIn();
                Until(() => IsPlaying, $"second login after {step}");
            }
            LogOut();
        }
    }

    static bool IsBack => !Net.isLoginWorking && Scenes.Active.Name == "SceneCharaSelect" && FadeView.instance.isIdle;

    // The next message of a kind ends the connection, or nobody hears it.
    Func<bool> Break(Type step, bool isCut)
    {
        var isOver = false;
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
