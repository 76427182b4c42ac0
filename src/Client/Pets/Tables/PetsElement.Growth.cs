// How a kind grows. The server reckons with the same.
public partial class PetsElement
{
    /// <summary>What it gives to its owner at a level.</summary>
    public PetGetStatusEffectResponse.Info StatusAt(int level)
    {
        return new()
        {
            add_hp = At(base_hp, up_rate_hp),
            add_sp = At(base_sp, up_rate_sp),
            add_str = At(base_str, up_rate_str),
            add_int = At(base_int, up_rate_int),
            add_vit = At(base_vit, up_rate_vit),
            add_men = At(base_men, up_rate_men),
            add_dex = At(base_dex, up_rate_dex),
        };

        int At(int start, float rate) => start + (int)MathF.Floor(rate * level);
    }

    /// <summary>All experience with which a level begins.</summary>
    public long TotalExpOf(int level) => tables.petLevelsData.Find(exp_table_no, level)?.total_exp ?? 0;

    /// <summary>The experience that is left to its highest level.</summary>
    public long ExpToMax(int level, long exp) => TotalExpOf(max_lv) - TotalExpOf(level) - exp;

    /// <summary>Where more experience leads: the level, what is left to the next one and how much that takes in all; nothing is at the highest.</summary>
    public (int level, long rest, long span) LevelAfter(int level, long exp, long more)
    {
        var total = TotalExpOf(level) + exp + more;
        for (var next = level + 1; next <= max_lv; next++)
        {
            var end = TotalExpOf(next);
            if (total < end)
                return (next - 1, end - total, end - TotalExpOf(next - 1));
        }
        return (max_lv, 0, 0);
    }

    /// <summary>What a shop pays. The share of a guild's skill counts as it travels, in single precision.</summary>
    public long PriceWith(float bonusRate) => (long)Math.Ceiling((double)(1 + bonusRate) * sell_price);
}
