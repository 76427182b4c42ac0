using System.Collections;
using GELM;
using static EquipListResponsePacket;

/// <summary>Base of journeys with a character that can enter a field.</summary>
public abstract partial class FieldJourney : Journey
{
    /// <summary>Number of frames from which a login counts as slow. Usually all answers have come before that.</summary>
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

    /// <summary>Whether the player is back at the choice of characters or the title.</summary>
    protected bool IsOut => _login is { IsDone: true } && Net is { isLoginWorking: false, reloginState: NetManager.ReloginState.Observe }
        && Scenes.Active.Name is "SceneCharaSelect" or "SceneTitle";

    /// <summary>The player's character on the server; null while it is in no field.</summary>
    protected Player? OnServer => Server.World.Players.SingleOrDefault(player => player.Character.Name == Chosen.CharaName);

    /// <summary>Texts of all messages that the player has seen, in order.</summary>
    protected List<string> Messages { get; } = [];

    /// <summary>Character to log in with.</summary>
    protected PlayerInfo Chosen { get; set; }

    /// <summary>Logs in with the chosen character, as the title does.</summary>
    protected void LogIn()
    {
        // The list of characters shows its present looks and gear.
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

    /// <summary>Sets a constant of the game's tables, for client and server.</summary>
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
            // A monster's blow ends the walk, so it has to begin again.
            if (Net.channelFieldNo != field && IsPlaying)
                Own.goal ??= portal;
            return Net.channelFieldNo == field && IsPlaying;
        }, $"field {field}");
    }

    /// <summary>Waits until the portal can be used again after an arrival.</summary>
    protected void Rest() => Pass(GlobalResources.instance.constData.portalTouchInterval);

    protected void Pass(double seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end;)
            Step();
    }

    /// <summary>Lets the player's character fall.</summary>
    protected void Fall()
    {
        OnServer!.Hurt(OnServer.Hp, Server.Time);
        OnServer.Field.Show(OnServer, OnServer, new HitSkillResponsePacket { inHitSeatNumber = OnServer.Seat, inDamage = 1, inHitHpPercent = 0 });
        Until(() => Own.isDead, "the fall", seconds: 2);
    }

    /// <summary>Fills the bag or another place for items with daggers.</summary>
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

    /// <summary>Waits until a window of the given class takes clicks, and returns it.</summary>
    protected T Dialog<T>() where T : UIPanel
    {
        Until(() => UIUtil.IsVisible(Scenes.FindComponent<T>()), typeof(T).Name, seconds: 5);
        Settle();
        return Scenes.FindComponent<T>()!;
    }

    /// <summary>Waits for a window or a field to fade in, since neither takes clicks before that.</summary>
    protected void Settle()
    {
        for (var i = 0; i < 60; i++)
            Step();
    }

    /// <summary>Breaks the connection, and waits until the game has restored it.</summary>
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
        // During a long login, frames without anything to draw pass faster than a busy machine delivers the server's answers, so each waits
        // a little.
        _framesOfEntering = Net.Exists() && Net.isLoginWorking ? _framesOfEntering + 1 : 0;
        if (_framesOfEntering > ManyFrames)
            System.Threading.Thread.Sleep(1);
        foreach (var dialog in Scenes.FindComponents<OkDialog>())
        {
            if (_seen.Add(dialog))
                Messages.Add(dialog.messageText.Value);
            // The window that waits for the server covers all dialogs, so nobody can close them meanwhile.
            if (!ConnectingDialogControl.inst.exist)
                dialog.OnBackKey();
        }
    }

    /// <summary>Adds another character to the account, with the same looks.</summary>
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
        // The character has learned everything already, so that no lesson interrupts the test.
        if (Server.Characters.Find(made.PlayerNo) is not { } character)
            yield break;
        character.Lessons = [0, .. Server.Tables.tutorialActionData.elements.Select(lesson => lesson.id)];
        Server.Characters.Save(character);
    }
}
