using static GuildRoomFarmKind;

/// <summary>For each kind of plot: how many plots the farm has, and the farm's experience and level for that kind.</summary>
public struct GuildRoomSectionInfo
{
    public int section_count_field, section_count_fish, section_count_tree, section_count_mine;

    /// <summary>The farm's experience and level for each kind of plot, indexed by kind.</summary>
    public int[]? exp, level;

    public int exp_field { readonly get => At(exp, kField); set => Set(exp, kField, value); }
    public int exp_fish { readonly get => At(exp, kFish); set => Set(exp, kFish, value); }
    public int exp_tree { readonly get => At(exp, kTree); set => Set(exp, kTree, value); }
    public int exp_mine { readonly get => At(exp, kMine); set => Set(exp, kMine, value); }

    public int level_field { readonly get => GetLevel((int)kField); set => Set(level, kField, value); }
    public int level_fish { readonly get => GetLevel((int)kFish); set => Set(level, kFish, value); }
    public int level_tree { readonly get => GetLevel((int)kTree); set => Set(level, kTree, value); }
    public int level_mine { readonly get => GetLevel((int)kMine); set => Set(level, kMine, value); }

    public readonly int GetSectionCount(int farm_kind) => (GuildRoomFarmKind)farm_kind switch
    {
        kField => section_count_field,
        kFish => section_count_fish,
        kTree => section_count_tree,
        kMine => section_count_mine,
        _ => 0,
    };

    public void SetSectionCount(int section_count, int farm_kind)
    {
        switch ((GuildRoomFarmKind)farm_kind)
        {
            case kField:
                section_count_field = section_count;
                break;
            case kFish:
                section_count_fish = section_count;
                break;
            case kTree:
                section_count_tree = section_count;
                break;
            case kMine:
                section_count_mine = section_count;
                break;
        }
    }

    /// <summary>The farm's level for a kind of plot, at least 1.</summary>
    public readonly int GetLevel(int farm_kind) => Math.Max(At(level, (GuildRoomFarmKind)farm_kind), 1);

    public override readonly string ToString()
    {
        var text = $"field{section_count_field} fish:{section_count_fish} tree:{section_count_tree} mine:{section_count_mine}";
        if (exp is { Length: > 0 } && exp.Length == level?.Length)
        {
            for (var kind = 0; kind < exp.Length; kind++)
                text += $" exp[{kind}]:{exp[kind]} level:{level[kind]}";
        }
        return text + $"field.exp:{exp_field} level:{level_field}, fish.exp:{exp_fish} level:{level_fish}, "
            + $"tree.exp:{exp_tree} level:{level_tree}, mine.exp:{exp_mine} level:{level_mine}";
    }

    internal static void Body(Codec c, ref GuildRoomSectionInfo info)
    {
        c.I32(ref info.section_count_field);
        c.I32(ref info.section_count_fish);
        c.I32(ref info.section_count_tree);
        c.I32(ref info.section_count_mine);
        info.exp ??= new int[(int)kTypeCount];
        info.level ??= new int[(int)kTypeCount];
        if (!c.More())
            return;
        for (var kind = (int)kField; kind < (int)kTypeCount; kind++)
        {
            c.I32(ref info.exp[kind]);
            c.I32(ref info.level[kind]);
        }
    }

    static int At(int[]? values, GuildRoomFarmKind kind) => values is not null && (uint)kind < (uint)values.Length ? values[(int)kind] : 0;

    static void Set(int[]? values, GuildRoomFarmKind kind, int value)
    {
        if (values is not null && (int)kind < values.Length)
            values[(int)kind] = value;
    }
}
