/*
 * Checks when a character puts its weapon away and which table rows its weapons select. The
 * constructor fills the motion and sheathing tables and then builds a body with a hand, a hip and
 * a blade in the hand. Sheathing shows in two places that must agree: the parent of the blade and
 * isSheathe. The tables are shared, so Dispose empties them.
 */
using static FieldPlayerController;

public sealed class SheathingTests : FieldTest
{
    const byte Sword = 2, Dagger = 1, Shield = 52;

    readonly FieldPlayerController _other;
    readonly SceneObject _hand, _hip, _blade;

    public SheathingTests()
    {
        // Weapon category 255 holds the motions for weapons without a row of their own.
        GlobalResources.instance.sysMotionData.Fill(Motion(Sword, "standby"), Motion(255, "standby"), Motion(255, "cm_standby"), Motion(152, "run"), Motion(255, "run"));
        GlobalResources.instance.sheatheSettingsData.Fill(Row(Dagger, Dagger), Row(Sword, 0));
        _other = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = 5 }, default, default, false);
        var body = new SceneObject("body");
        _hand = new("RightWeapon", body);
        _hip = new("Hips", body);
        _blade = new("blade", _hand);
        _other.rightAvatarWeaponType = Sword;
        _other.SetAvatar(body, new(), Config.GraphicConfig.QualityType.High);
    }

    public override void Dispose()
    {
        GlobalResources.instance.sysMotionData.Clear();
        GlobalResources.instance.sheatheSettingsData.Clear();
        base.Dispose();
    }

    static SysmotionElement Motion(byte weapon, string type) => new() { weapon_category = weapon, motion_type = type };

    static SheatheSettingsElement Row(byte right, byte left)
    {
        var row = new SheatheSettingsElement();
        // The storage name matches the "Hips" object from the constructor, which is where the
        // blade has to end up.
        row.sheath_datas[0] = new() { weaponCategoryNo = right, storage_name = "Hips", set_start_time = 0.4f };
        row.sheath_datas[1] = new() { weaponCategoryNo = left, storage_name = "" };
        return row;
    }

    static void Run(double seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end;)
            GameLoop.Step();
    }

    [Fact]
    public void IdleCharacterSheathesWeaponUntilNextAction()
    {
        // After 3.3 seconds without action the blade is still in the hand; by 4.1 seconds it is at
        // the hip.
        Run(3.3);
        Assert.Equal((_hand, false), (_blade.Parent, _other.isSheathe));
        Run(0.8);
        Assert.Equal((_hip, true), (_blade.Parent, _other.isSheathe));
        _other.SetMoveTo(new(2, 0, 0), default);
        Run(0.2);
        // Walking leaves the weapon sheathed, whereas the dodge that follows brings it back to the
        // hand.
        Assert.Equal((_hip, true), (_blade.Parent, _other.isSheathe));
        _other.SetRollingFrom(default, default);
        Run(0.1);
        Assert.Equal((_hand, false), (_blade.Parent, _other.isSheathe));
    }

    [Fact]
    public void MovingBeforeSheathingKeepsWeaponInHand()
    {
        // The move starts shortly before the blade would change place, so by 3.7 seconds it must
        // still be in the hand.
        Run(3.2);
        _other.SetMoveTo(new(3, 0, 0), default);
        Run(0.5);
        Assert.Equal((_hand, false), (_blade.Parent, _other.isSheathe));
    }

    /// <summary>
    /// The sword has its own standby row but no run row, so running falls back to 255. Dual type 2
    /// changes only the run motion, to 152. The dagger has neither row and uses 255 for both.
    /// </summary>
    [Theory]
    [InlineData(Sword, 0, "2 standby", "255 run")]
    [InlineData(Sword, 2, "2 standby", "152 run")]
    [InlineData(Dagger, 0, "255 standby", "255 run")]
    public void AnimationsMatchEquippedWeapons(byte weapon, byte dual, string standing, string running)
    {
        _other.rightAvatarWeaponType = weapon;
        _other.dualAvatarWeaponType = dual;
        Assert.Equal((standing, running), (Of(ActionAnimationType.Standby), Of(ActionAnimationType.Run)));

        string Of(ActionAnimationType action) => $"{_other.GetSysMotion(action)!.weapon_category} {_other.GetSysMotion(action)!.motion_type}";
    }

    /// <summary>
    /// A shield in the left hand is ignored, so sword and shield find the row of the sword alone.
    /// The pair of daggers matches its row only with dual set to 1; otherwise no row is found,
    /// which reads as 0.
    /// </summary>
    [Theory]
    [InlineData(Sword, 0, 0, Sword)]
    [InlineData(Sword, Shield, 1, Sword)]
    [InlineData(Dagger, Dagger, 1, Dagger)]
    [InlineData(Dagger, Dagger, 0, 0)]
    public void ShieldDoesNotChangeSheathedWeaponPosition(byte right, byte left, byte dual, byte found) =>
        Assert.Equal(found, GlobalResources.instance.sheatheSettingsData.Find(right, left, dual)?.sheath_datas[0].weaponCategoryNo ?? 0);
}
