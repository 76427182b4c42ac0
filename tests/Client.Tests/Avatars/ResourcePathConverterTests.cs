/*
 * Converts model names to numeric ids and ids to resource paths, and checks that both routes lead
 * to the same path. Failure looks different by direction: a bad name gives id 0 and an empty path,
 * while an unknown id gives null.
 */
using DataConverter;

public sealed class ResourcePathConverterTests
{
    [Theory]
    [InlineData("m_tp_wr_0012_tops_b", 20301100012, "avatar/m/m_wr_0012_b/m_tp_wr_0012_tops_b")]
    [InlineData("sw_r_0007", 502000007, "avatar/weapon/sw_r_0007/sw_r_0007")]
    [InlineData("m_007_hair", 200100007, "avatar/m/m_007_hair/m_007_hair")]
    [InlineData("c_ac_0003_skin", 1300300003, "avatar/c/c_ac_0003_skin/c_ac_0003_skin")]
    [InlineData("f_m1_cm_0002_ctb", 1000200002, "avatar/f/f_cm_0002/f_m1_cm_0002_ctb")]
    public void ModelNameIdAndPathConvertToEachOther(string name, long id, string path)
    {
        Assert.Equal((id, path), (ResourcePathConverter.PartIdFromName(name), ResourcePathConverter.PartIdToPath(id)));
        // Folders in front of the name are ignored.
        Assert.Equal(path, ResourcePathConverter.ConvertResourcePath("anywhere/" + name));
    }

    [Theory]
    [InlineData("")]
    [InlineData("hat")]
    [InlineData("m_hair")]
    [InlineData("m_one_hair")]
    [InlineData("x_001_hair")]
    [InlineData("zz_r_0001")]
    [InlineData("m_001_hair_7")]
    public void InvalidModelNameHasNoIdOrPath(string name)
    {
        Assert.Equal(0, ResourcePathConverter.PartIdFromName(name));
        Assert.Equal("", ResourcePathConverter.ConvertResourcePath(name));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(1400100001)]
    [InlineData(599000001)]
    public void UnknownModelIdHasNoPath(long id) => Assert.Null(ResourcePathConverter.PartIdToPath(id));
}
