using System.Globalization;

namespace DataConverter;

/// <summary>Converts between the names, IDs and paths of the models from which characters are built.</summary>
public static class ResourcePathConverter
{
    const char resourcePathSpliter = '/';
    const long kSexCoefficient = 100_000, kJobCoefficient = 1_000_000, kSiteCoefficient = 100_000_000, kColCoefficient = 10_000_000_000;
    const int WeaponSite = 5;

    static readonly string[]
        sexSymbols = ["?", "m", "f", "c"],
        jobSymbols = ["cm", "wr", "mg", "ra", "ac", "ro", "cr", "bo", "smo"],
        wepSymbols = ["????", "nf_r", "sw_r", "sw_b", "cb_r", "ax_r", "gn_r", "bw_b", "rd_b", "bw_r", "sh_r", "gn_b", "kl_r", "sp_b", "sp_r", "rd_r", "mg_r"];

    // For each part of the body: the ending of the model's name, the index of the word in the name that contains the model's number, and a
    // format for the path. The path's placeholders are sex, job or weapon type, number, and variant.
    static readonly (string Ending, int Number, string Path)[] Sites =
    [
        ("?", 0, ""),
        ("_face", 1, "avatar/{0}/{0}_{2:000}_face/{0}_{2:000}_face"),
        ("_hair", 1, "avatar/{0}/{0}_{2:000}_hair/{0}_{2:000}_hair"),
        ("_tops", 3, "avatar/{0}/{0}_{1}_{2:0000}{3}/{0}_tp_{1}_{2:0000}_tops{3}"),
        ("_bottoms", 3, "avatar/{0}/{0}_{1}_{2:0000}{3}/{0}_bt_{1}_{2:0000}_bottoms{3}"),
        ("?", 2, "avatar/weapon/{1}_{2:0000}{3}/{1}_{2:0000}{3}"),
        ("_cap1", 2, "avatar/{0}/{0}_cp_{2:0000}_cap1{3}/{0}_cp_{2:0000}_cap1{3}"),
        ("_cap2", 2, "avatar/{0}/{0}_cp_{2:0000}_cap2{3}/{0}_cp_{2:0000}_cap2{3}"),
        ("_cap", 2, "avatar/c/c_cp_{2:0000}_cap{3}/c_cp_{2:0000}_cap{3}"),
        ("_acc", 2, "avatar/c/c_ac_{2:0000}_acc{3}/c_ac_{2:0000}_acc{3}"),
        ("_ctb", 3, "avatar/{0}/{0}_cm_{2:0000}{3}/{0}_m1_cm_{2:0000}_ctb{3}"),
        ("_ct", 3, "avatar/{0}/{0}_cm_{2:0000}{3}/{0}_m2_cm_{2:0000}_ct{3}"),
        ("_tb", 3, "avatar/{0}/{0}_cm_{2:0000}{3}/{0}_m3_cm_{2:0000}_tb{3}"),
        ("_skin", 2, "avatar/c/c_ac_{2:0000}_skin{3}/c_ac_{2:0000}_skin{3}"),
    ];

    /// <summary>Returns the ID of the model with this name; 0 if the name is invalid.</summary>
    public static long PartIdFromName(string name)
    {
        var variant = 0;
        if (name.Length > 2 && name[^2] == '_')
        {
            if (name[^1] is < 'a' or > 'i')
                return 0;
            variant = name[^1] - 'a' + 1;
            name = name[..^2];
        }
        var words = name.Split('_');
        var site = Array.FindIndex(Sites, kind => kind.Ending == '_' + words[^1]);
        var isWeapon = site < 0;
        if (isWeapon)
            site = WeaponSite;
        if (words.Length <= Sites[site].Number || !int.TryParse(words[Sites[site].Number], NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            return 0;

        var sex = isWeapon ? 0 : Array.IndexOf(sexSymbols, words[0]);
        var kind = isWeapon ? Array.IndexOf(wepSymbols, $"{words[0]}_{words[1]}") : words[^1] is "tops" or "bottoms" ? Array.IndexOf(jobSymbols, words[2]) : 0;
        return sex < 0 || kind < 0 ? 0
            : variant * kColCoefficient + site * kSiteCoefficient + kind * kJobCoefficient + sex * kSexCoefficient + number;
    }

    /// <summary>Returns the path of the model with this ID; null if the ID is invalid.</summary>
    public static string? PartIdToPath(long id)
    {
        var variant = (int)(id / kColCoefficient % 10);
        var site = (int)(id / kSiteCoefficient % 100);
        var kind = (int)(id / kJobCoefficient % 100);
        var sex = (int)(id / kSexCoefficient % 10);
        var kinds = site == WeaponSite ? wepSymbols : jobSymbols;
        if (site < 1 || site >= Sites.Length || kind >= kinds.Length || sex >= sexSymbols.Length)
            return null;
        return string.Format(CultureInfo.InvariantCulture, Sites[site].Path, sexSymbols[sex], kinds[kind], id % kSexCoefficient,
            variant < 1 ? "" : "_" + (char)('a' + variant - 1));
    }

    /// <summary>Returns the correct path of the model whose name is at the end of the given path; empty if the name is invalid.</summary>
    public static string ConvertResourcePath(string basePath) =>
        basePath.Split(resourcePathSpliter, StringSplitOptions.RemoveEmptyEntries) is [.., var name] && PartIdFromName(name) is > 0 and var id
            ? PartIdToPath(id) ?? ""
            : "";
}
