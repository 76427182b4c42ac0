namespace ContentTool.Models;

/// <summary>Sum of the squared distances to several planes, each with a weight.</summary>
struct Quadric
{
    double _xx, _xy, _xz, _xw, _yy, _yz, _yw, _zz, _zw, _ww;

    /// <summary>Sum of all weights. The weight of a triangle's plane is twice the triangle's area.</summary>
    public double Area { get; private set; }

    public void Add(Vector3 n, double w, double weight)
    {
        _xx = _xx + n.X * n.X * weight;
        _xy = _xy + n.X * n.Y * weight;
        _xz = _xz + n.X * n.Z * weight;
        _xw = _xw + n.X * w * weight;
        _yy = _yy + n.Y * n.Y * weight;
        _yz = _yz + n.Y * n.Z * weight;
        _yw = _yw + n.Y * w * weight;
        _zz = _zz + n.Z * n.Z * weight;
        _zw = _zw + n.Z * w * weight;
        _ww = _ww + w * w * weight;
        Area = Area + weight;
    }

    public void Add(in Quadric q)
    {
        _xx = _xx + q._xx;
        _xy = _xy + q._xy;
        _xz = _xz + q._xz;
        _xw = _xw + q._xw;
        _yy = _yy + q._yy;
        _yz = _yz + q._yz;
        _yw = _yw + q._yw;
        _zz = _zz + q._zz;
        _zw = _zw + q._zw;
        _ww = _ww + q._ww;
        Area = Area + q.Area;
    }

    public readonly double Error(Vector3 p) => Sum(p) / Math.Max(Area, 1e-12);

    // Rounding may make the result for flat surfaces slightly negative, so it is limited to 0.
    public readonly double Sum(Vector3 p) => Math.Max(0, _xx * p.X * p.X + _yy * p.Y * p.Y + _zz * p.Z * p.Z + _ww
        + 2 * (_xy * p.X * p.Y + _xz * p.X * p.Z + _yz * p.Y * p.Z + _xw * p.X + _yw * p.Y + _zw * p.Z));
}
