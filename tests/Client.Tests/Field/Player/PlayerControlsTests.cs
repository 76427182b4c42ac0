/// <summary>Keys, mouse and gamepad move the character and its camera as the player expects.</summary>
public sealed class PlayerControlsTests : PlayerTest
{
    static readonly Vector2 Free = new(960, 500);

    static Vector3 View => Camera.Main!.Transform.WorldAngles;

    [Theory]
    [InlineData(KeyCode.W)]
    [InlineData(KeyCode.UpArrow)]
    public void MovementKeyMovesCharacterInSameFrame(KeyCode key)
    {
        Hold(key, Frame);
        Assert.InRange(own.Transform.Position.Z, 0.05f, 0.15f);
        Play(Frame);
        var end = own.Transform.Position;
        Play(0.5);
        Assert.Equal(end, own.Transform.Position);
    }

    [Fact]
    public void CommaAndPeriodKeysTurnCameraUnlessAssigned()
    {
        Hold(KeyCode.Period, 0.5);
        Assert.InRange(View.Y, 25, 90);
        Hold(KeyCode.Comma, 0.5);
        Assert.InRange(MathF.Abs(Angles.Difference(View.Y, 0)), 0, 5);
        PadInput.AddAssign(PadInput.ActionType.OpenBag, new InputController.InputSource_Key(KeyCode.Period));
        Hold(KeyCode.Period, 0.5);
        Assert.InRange(MathF.Abs(Angles.Difference(View.Y, 0)), 0, 5);
    }

    [Fact]
    public void SkillWithoutEnoughManaNamesSuitablePotionOnce()
    {
        var tables = GlobalResources.instance;
        StringTable.NotEnoughSp = "{0}: buy {1}";
        StringTable.SpDrinkInBag = "{0}: drink {1}";
        tables.constData.Fill(["AutoSpPotionItemNos", "7"]);
        tables.itemData.Fill(new ItemElement { itemNo = 7, jpName = "lemonade" });
        tables.skillData.Fill(new SkillElement { skill_no = 1, skill_id = "LIGHT", consume_skill_point = 30 });
        var skill = new SkillItemElement { skill_item_no = 4, japanese_name = "Light", charge0_normal_skill_id = "LIGHT" };
        ShortCutManager.m_inst!.shortcutControllers[1].ShortCutSet(new SkillInstance(skill), "", 0, 0, 0);
        foreach (var advice in (string[])["buy", "drink"])
        {
            for (var i = 0; i < 2; i++)
            {
                Hold(KeyCode.C, 0.1);
                Play(0.2);
            }
            Assert.Equal([$"{skill.fullName}: {advice} lemonade"], InformTextWindow.instance.Object.GetAllBelow<Text>(withInactive: false).Select(line => line.Value));
            ShortCutManager.m_inst.RefreshHiddenShortcut([new() { itemUniqueNo = 1, itemNo = 7, itemCount = 2 }]);
            Play(60);
        }
        tables.itemData.Clear();
        tables.skillData.Clear();
    }

    [Fact]
    public void GamepadMovesCharacterAndTurnsCamera()
    {
        Input.SetPad(0, PadAxis.LeftX, 0.8f);
        Play(0.5);
        Assert.True(own.Transform.Position.X > 2);
        Input.SetPad(0, PadAxis.LeftX, 0);
        Input.SetPad(0, PadAxis.RightX, 1);
        Play(0.5);
        Assert.InRange(View.Y, 170, 190);
        Input.SetPad(0, PadAxis.RightX, 0);
        Play(Frame);
        var yaw = View.Y;
        Play(0.5);
        Assert.Equal(yaw, View.Y);
        Input.SetPad(0, PadAxis.RightX, 0.5f);
        Play(0.5);
        Assert.InRange(Angles.Difference(yaw, View.Y), 60, 110);
    }

    [Theory]
    [InlineData(KeyCode.Mouse0)]
    [InlineData(KeyCode.Mouse1)]
    public void MouseDragTurnsCameraAndWheelZooms(KeyCode button)
    {
        Input.MoveMouse(Free);
        Play(Frame);
        Input.SetKey(button, true);
        Play(Frame);
        Input.MoveMouse(Free + new Vector2(200, 0));
        Play(Frame);
        var turned = View.Y;
        Assert.InRange(turned, 25, 35);
        // The camera stops turning when the mouse stops, even if the button is still held.
        Play(0.5);
        Input.SetKey(button, false);
        Play(Frame);
        Assert.Equal(turned, View.Y, 0.01);
        Play(0.5);
        Assert.Null(own.goal);

        Input.TurnWheel(new(0, 1));
        Play(Frame);
        Assert.Equal(12, own.playerCamera.Distance);
    }
}
