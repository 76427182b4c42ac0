using System.Collections;
using GELM;
using static EquipListResponsePacket;

/// <summary>A journey of a player who has a character and may enter a field with it.</summary>
public abstract partial class FieldJourney : Journey
{
    /// <summary>Answers have usually come long before a character has been on its way for this many frames.</summary>
    const int ManyFrames = 300;

    readonly HashSet<OkDialog> _seen = [];
    int _framesOfEntering;
    TaskHandle? _login;

    protected FieldJourney(bool hasOwnContent = false) : base(hasOwnContent)
    {
        Begin();
        Scenes.Define("SceneTitle", () => { });
        Scenes.Define("SceneCharaSelect", () => { });
        Until(() => Scenes.Active.Name == "SceneTitle", "the title");
        Chosen = Make("Wren");
    }

    protected static NetManager Net => NetManager.inst;
    protected static PlayerController Own => PlayerController.inst;
    protected static bool IsPlaying => Net is { isLogin: true, isLoginWorking: false } && !SceneManager.invalidGamePlay;

    /// <summary>Whether the player chooses a character again.</summary>
    protected bool IsOut => _login is { IsDone: true } && Net is { isLoginWorking: false, reloginState: NetManager.ReloginState.Observe }
        && Scenes.Active.Name is "SceneCharaSelect" or "SceneTitle";

    /// <summary>The own character as the server has it.</summary>
    protected Player? OnServer => Server.World.Players.SingleOrDefault(player => player.Character.Name == Chosen.CharaName);

    /// <summary>What the player was told, in order.</summary>
    protected List<string> Messages { get; } = [];

    /// <summary>Who is played, once it logs in.</summary>
    protected PlayerInfo Chosen { get; set; }

    /// <summary>Chooses the character as the title does.</summary>
    protected void LogIn()
    {
        // It is listed there as it looks by now, with what it holds.
        var listed = Chosen;
        if (Server.Characters.Find(listed.PlayerNo) is { } character)
        {
            listed.EquipWeapon1 = Worn(EquipParts.Right);
            (listed.Face, listed.HairStyle, listed.HairColor, listed.BodyColor) = (character.Face, character.Hair, character.HairColor, character.SkinColor);
            (listed.EquipCap, listed.EquipTop, listed.EquipBottom) = (Worn(EquipParts.Head), Worn(EquipParts.Top), Worn(EquipParts.Under));
            (listed.avatarHead_no, listed.avatarTops_no, listed.avatarBottoms_no) = (Costume(AvatarParts.Head), Costume(AvatarParts.Top), Costume(AvatarParts.Under));

            int Worn(EquipParts part) => Equipping.Worn(character, part, Server)?.itemNo ?? 0;
            int Costume(AvatarParts part) => Server.Items.Find(character, character.Costume.GetValueOrDefault(part))?.No ?? 0;
        }
        _login = Net.StartLogin(Chosen = listed, isLogin: true, isTitleLogin: true, channel: 0, mapNo: 0);
    }

    protected void EnterField()
    {
        LogIn();
        Until(() => IsPlaying, "the field");
    }

    /// <summary>Tries out another position of a switch of the game.</summary>
    protected void Set(string constant, string value)
    {
        foreach (var tables in (GlobalResources[])[GlobalResources.instance, Server.Tables])
            tables.constData.FindList(constant)[0].value[0] = value;
    }

    protected void GoThroughPortal(int field)
    {
        var portal = SceneManager.portalManager.Portal.Find(portal => portal.m_toFieldNo == field)!.Transform.Position;
        Until(() =>
        {
            // Being stopped by a monster ends the walk.
            if (Net.channelFieldNo != field && IsPlaying)
                Own.goal ??= portal;
            return Net.channelFieldNo == field && IsPlaying;
        }, $"field {field}");
    }

    /// <summary>Right after a portal it does not lead back at once.</summary>
    protected void Rest() => Pass(GlobalResources.instance.constData.portalTouchInterval);

    protected void Pass(double seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end;)
            Step();
    }

    /// <summary>Lets the own character fall.</summary>
    protected void Fall()
    {
        OnServer!.Hurt(OnServer.Hp, Server.Time);
        OnServer.Field.Show(OnServer, OnServer, new HitSkillResponsePacket { inHitSeatNumber = OnServer.Seat, inDamage = 1, inHitHpPercent = 0 });
        Until(() => Own.isDead, "the fall", seconds: 2);
    }

    /// <summary>Fills a place with daggers, until nothing more fits.</summary>
    protected void Fill(InventoryType place)
    {
        const int dagger = 2010021;
        while (OnServer!.Bag.Add(Server.Tables.itemData.Find(dagger)!, 1, place))
        {
        }
    }

    protected void LogOut()
    {
        var logout = Net.LogoutStart();
        Until(() => logout.IsDone, "the end of the logout");
    }

    protected void Press(KeyCode key, double seconds)
    {
        Input.SetKey(key, true);
        Pass(seconds);
        Input.SetKey(key, false);
        Step();
    }

    protected void Tap(PadButton button)
    {
        Input.SetPad(0, button, true);
        Step();
        Input.SetPad(0, button, false);
        Step();
    }

    protected void Tap(PadAxis axis, float value)
    {
        Input.SetPad(0, axis, value);
        Step();
        Input.SetPad(0, axis, 0);
        Step();
    }

    /// <summary>A window, once it takes clicks.</summary>
    protected T Dialog<T>() where T : UIPanel
    {
        Until(() => UIUtil.IsVisible(Scenes.FindComponent<T>()), typeof(T).Name, seconds: 5);
        Settle();
        return Scenes.FindComponent<T>()!;
    }

    /// <summary>Lets a window or a new field fade in. Before that it takes no clicks.</summary>
    protected void Settle()
    {
        for (var i = 0; i < 60; i++)
            Step();
    }

    /// <summary>The line breaks, and the game comes back by itself.</summary>
    protected void LoseLine()
    {
        OnServer!.Session.End();
        Until(() => !Net.isLogin, "a broken line", seconds: 30);
        Until(() => IsPlaying, "another one", seconds: 60);
    }

    protected void AnswerYes() => Click(Dialog<YesNoDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);

    protected override void Step()
    {
        base.Step();
        // Frames in which nothing is seen take next to no time, and the wire of a busy machine does.
        _framesOfEntering = Net.Exists() && Net.isLoginWorking ? _framesOfEntering + 1 : 0;
        if (_framesOfEntering > ManyFrames)
            System.Threading.Thread.Sleep(1);
        foreach (var dialog in Scenes.FindComponents<OkDialog>())
        {
            if (_seen.Add(dialog))
                Messages.Add(dialog.messageText.Value);
            // Nobody reaches what lies below the wait for the server.
            if (!ConnectingDialogControl.inst.exist)
                dialog.OnBackKey();
        }
    }

    /// <summary>Gives the account another character, with the looks of all others.</summary>
    protected PlayerInfo Make(string name)
    {
        var made = default(PlayerInfo);
        var task = CoroutineManager.Shared.StartTask(Make(name, character => made = character));
        Until(() => task.IsDone, "another character");
        Assert.Null(task.Error);
        return made;
    }

    IEnumerator Make(string name, Action<PlayerInfo> dst)
    {
        yield return Net.StartAuth();
        yield return Net.ExchangePacket<ChrAddResponsePacket>(reply => Assert.Equal(ChrAddResponsePacket.ChrAddResult.SUCCESS, reply.inResult),
            new ChrAddRequestPacket(name, 1, 5, 0, 0, 1, 4, 0));
        ChrAvatar2ResponsePacket look = null!;
        PacketRecieveHandler take = (_, packet) => look = packet as ChrAvatar2ResponsePacket ?? look;
        Net.packetRecieveEvent += take;
        yield return Net.ExchangePacket<ChrListResponsePacket>(null, new ChrListRequestPacket());
        Net.packetRecieveEvent -= take;
        Net.EndAuth();
        var made = new PlayerInfo
        {
            PlayerNo = look.inCharactorNumber, CharaName = name, SexNo = look.inSex_no, Face = look.inFace_no, HairStyle = look.inHair_no,
            BodyColor = look.inBody_color_no, HairColor = look.inHair_color_no, EquipTop = look.inTops_no, EquipBottom = look.inBottoms_no,
        };
        dst(made);
        // It knows everything already, so that no lesson stops it.
        if (Server.Characters.Find(made.PlayerNo) is not { } character)
            yield break;
        character.Lessons = [0, .. Server.Tables.tutorialActionData.elements.Select(lesson => lesson.id)];
        Server.Characters.Save(character);
    }
}
