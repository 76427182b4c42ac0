using System.Collections;
using GELM;
using static EquipListResponsePacket;

/// <summary>Base class for end-to-end tests with a character that can enter the game world.</summary>
public abstract partial class FieldJourney : Journey
{
    /// <summary>Number of frames after which a login counts as slow. Usually all answers have arrived by then.</summary>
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

    /// <summary>Whether the player is back at the character selection or at the title screen.</summary>
    protected bool IsOut => _login is { IsDone: true } && Net is { isLoginWorking: false, reloginState: NetManager.ReloginState.Observe }
        && Scenes.Active.Name is "SceneCharaSelect" or "SceneTitle";

    /// <summary>The player's character on the server; null while it is not on any map.</summary>
    protected Player? OnServer => Server.World.Players.SingleOrDefault(player => player.Character.Name == Chosen.CharaName);

    /// <summary>Texts of all messages that the player has seen, in order.</summary>
    protected List<string> Messages { get; } = [];

    /// <summary>Character to log in with.</summary>
    protected PlayerInfo Chosen { get; set; }

    /// <summary>Logs in with the chosen character, as the title screen does.</summary>
    protected void LogIn()
    {
        // Updates the character's appearance and gear in the login data, as in the character list.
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

    /// <summary>Players see only the pets of their own party until they change this setting.</summary>
    protected static void ShowPetsOfStrangers() => SceneManager.inst.graphicConfig.drawScope_Pet = Config.GraphicConfig.DrawScopeType.All;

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
            // Starts walking again if a monster's attack has stopped the character.
            if (Net.channelFieldNo != field && IsPlaying)
                Own.goal ??= portal;
            return Net.channelFieldNo == field && IsPlaying;
        }, $"field {field}");
    }

    /// <summary>Waits until portals work again. They are blocked for a moment after the character's arrival.</summary>
    protected void Rest() => Pass(GlobalResources.instance.constData.portalTouchInterval);

    protected void Pass(double seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end;)
            Step();
    }

    /// <summary>Kills the player's character.</summary>
    protected void Fall()
    {
        OnServer!.Hurt(OnServer.Hp, Server.Time);
        OnServer.Field.Show(OnServer, OnServer, new HitSkillResponsePacket { inHitSeatNumber = OnServer.Seat, inDamage = 1, inHitHpPercent = 0 });
        Until(() => Own.isDead, "the fall", seconds: 2);
    }

    /// <summary>Fills the bag or another inventory with daggers.</summary>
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

    /// <summary>Waits until a window of the given class accepts clicks, and returns the window.</summary>
    protected T Dialog<T>() where T : UIPanel
    {
        Until(() => UIUtil.IsVisible(Scenes.FindComponent<T>()), typeof(T).Name, seconds: 5);
        Settle();
        return Scenes.FindComponent<T>()!;
    }

    /// <summary>Waits until a window or a map has faded in, because neither accepts clicks before.</summary>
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
        // Slows down the frames of a long login. They have nothing to draw, so they would pass faster than a busy machine delivers the
        // server's answers.
        _framesOfEntering = Net.Exists() && Net.isLoginWorking ? _framesOfEntering + 1 : 0;
        if (_framesOfEntering > ManyFrames)
            System.Threading.Thread.Sleep(1);
        foreach (var dialog in Scenes.FindComponents<OkDialog>())
        {
            if (_seen.Add(dialog))
                Messages.Add(dialog.messageText.Value);
            // While the client waits for the server, its waiting window covers all dialogs, so they cannot be closed.
            if (!ConnectingDialogControl.inst.exist)
                dialog.OnBackKey();
        }
    }

    /// <summary>Adds another character with the same appearance to the account.</summary>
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
        // Marks all tutorials as completed, so that none interrupts the test.
        if (Server.Characters.Find(made.PlayerNo) is not { } character)
            yield break;
        character.Lessons = [0, .. Server.Tables.tutorialActionData.elements.Select(lesson => lesson.id)];
        Server.Characters.Save(character);
    }
}
