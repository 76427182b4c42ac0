namespace ContentTool.Models;

/// <summary>Sums of squared distances to planes, weighed by the area of their triangles.</summary>
struct Quadric
{
    double _xx, _xy, _xz, _xw, _yy, _yz, _yw, _zz, _zw, _ww;

    /// <summary>Twice the area of all triangles.</summary>
    public double Area { get; private set; }

    public void Add(Vector3 n, double w, double area)
    {
        (_xx, _xy, _xz, _xw) = (_xx + n.X * n.X * area, _xy + n.X * n.Y * area, _xz + n.X * n.Z * area, _xw + n.X * w * area);
        (_yy, _yz, _yw) = (_yy + n.Y * n.Y * area, _yz + n.Y * n.Z * area, _yw + n.Y * w * area);
        (_zz, _zw, _ww, Area) = (_zz + n.Z * n.Z * area, _zw + n.Z * w * area, _ww + w * w * area, Area + area);
    }

    public void Add(in Quadric q)
    {
        (_xx, _xy, _xz, _xw) = (_xx + q._xx, _xy + q._xy, _xz + q._xz, _xw + q._xw);
        (_yy, _yz, _yw) = (_yy + q._yy, _yz + q._yz, _yw + q._yw);
        (_zz, _zw, _ww, Area) = (_zz + q._zz, _zw + q._zw, _ww + q._ww, Area + q.Area);
    }

    public readonly double Error(Vector3 p) =>
        (_xx * p.X * p.X + _yy * p.Y * p.Y + _zz * p.Z * p.Z + _ww
            + 2 * (_xy * p.X * p.Y + _xz * p.X * p.Z + _yz * p.Y * p.Z + _xw * p.X + _yw * p.Y + _zw * p.Z)) / Math.Max(Area, 1e-12);
}
