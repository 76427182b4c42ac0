/// <summary>The numbers that rise from those who are hit. There are none yet.</summary>
public static partial class DamageView
{
    public static void AddDamageDisp(HitSkillResponsePacket hit, FieldPlayerController target, FieldPlayerController? attacker)
    {
    }

    public static void DestroyAll()
    {
    }
}
