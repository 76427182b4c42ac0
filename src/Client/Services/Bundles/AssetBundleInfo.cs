/// <summary>Which bundle the server has now. The sum tells whether it arrived undamaged; 0 checks nothing.</summary>
public readonly record struct AssetBundleInfo(uint ver, uint crc);
