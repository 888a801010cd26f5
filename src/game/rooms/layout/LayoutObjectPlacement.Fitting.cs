namespace Quorel;

/// <content>Keeps what the player carries within the room's shape; what stands there plays no part.</content>
public sealed partial class LayoutObjectPlacement
{
    /// <summary>Whether an object fits in the room at a cell.</summary>
    /// <param name="out_floor_pos">Where its anchor goes if it doesn't; what hangs is centred on the cell that way, too.</param>
    public bool CheckSize(LayoutData layout_data, FloorVector floor_pos, out FloorVector out_floor_pos)
    {
        out_floor_pos = floor_pos;
        int id = layout_data.layoutObjectId;
        if (!Has(floor_pos)) return false;
        if (!IsWall(floor_pos))
            return FitOnFloor(Footprint.OnFloor(id, layout_data.layoutObjectRot, floor_pos), ref out_floor_pos);
        int width = CLayoutObjectData.GetData(id).mSizeX;
        if (width == 1 || !mLayoutObjectUtility.IsHanging(id)) return true;
        out_floor_pos = FitOnWall(width, floor_pos);
        return false;
    }

    private bool Has(FloorVector floor_pos) => IsFloorAny(floor_pos.x, floor_pos.z);

    /// <summary>Looks at the corners: an end that stands out draws the object back, two draw it back aslant.</summary>
    private bool FitOnFloor(Footprint area, ref FloorVector anchor)
    {
        var (x, z) = area.Anchor;
        int width = area.Width, depth = area.Depth;
        bool fitsWidth = width < 2 || IsFloorAny(x + width - 1, z), fitsDepth = depth < 2 || IsFloorAny(x, z - depth + 1);
        bool lacksCorner = width >= 2 && fitsWidth && fitsDepth && !IsFloorAny(x + width - 1, z - depth + 1);
        if (depth >= 2 && (lacksCorner || (!fitsWidth && !fitsDepth)))
        {
            for (int i = 1; i < Math.Max(width, depth); i++)
            {
                if (TakeIf(new(x - i, z + i), new(x + width - 1 - i, z - depth + 1 + i), ref anchor)) break;
            }
            return false;
        }
        if (!fitsWidth)
        {
            for (int i = 1; i < width; i++)
            {
                if (TakeIf(new(x - i, z), new(x - i + width - 1, z), ref anchor)) break;
            }
            return false;
        }
        if (fitsDepth) return true;
        for (int i = 1; i < depth; i++)
        {
            if (TakeIf(new(x, z + i), new(x, z - depth + 1 + i), ref anchor)) break;
        }
        return false;
    }

    private bool TakeIf(FloorVector first, FloorVector last, ref FloorVector anchor)
    {
        if (!Has(first) || !Has(last)) return false;
        anchor = first;
        return true;
    }

    private FloorVector FitOnWall(int width, FloorVector touched)
    {
        var along = IsWallLeft(touched) ? new FloorVector(0, -1) : new FloorVector(1, 0);
        int half = (width - 1) / 2;
        var fit = touched;
        if (FitsFrom(-half)) return fit;
        // It slides away from the end of the wall at which it sticks out, as long as it covers the touched cell.
        var (step, most) = Has(touched - along * half) ? (-1, width - half - 1) : (1, half);
        for (int i = 1; i <= most; i++)
        {
            if (FitsFrom(step * i - half)) break;
        }
        return fit;

        bool FitsFrom(int start) => TakeIf(touched + along * start, touched + along * (start + width - 1), ref fit);
    }
}
