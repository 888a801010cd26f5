namespace Quorel;

/// <summary>
/// A moment of an action at which something happens to the targets, shown by up to two effects and a sound. The fields of the
/// second effect end in 2.
/// </summary>
public abstract class ActionMoment
{
    public float targetTime;

    /// <summary>Whether there is an effect.</summary>
    public bool isSpEffect;

    public string? effectPath;

    /// <summary>Row of <see cref="CEffectResourceData"/>.</summary>
    public int effectId;

    /// <summary>The node at which it appears, a number of <see cref="ActionNodesData.ACT_EFF_POS"/>.</summary>
    public int attach;

    public float pos_x, pos_y, pos_z;
    public float rot_x, rot_y, rot_z;
    public float startSize = 1;
    public float animationSpeed = 1;
    public int layer;
    public bool colorUse;

    /// <summary>Row of <see cref="CEffectColorData"/>.</summary>
    public int colorNum;

    public float colorRed, colorGreen, colorBlue;

    public bool isSpEffect_2;
    public string? effectPath_2 = "";
    public int effectId_2;
    public int attach_2;
    public float pos_x_2, pos_y_2, pos_z_2;
    public float rot_x_2, rot_y_2, rot_z_2;
    public float startSize_2 = 1;
    public float animationSpeed_2 = 1;
    public int layer_2;
    public bool colorUse_2;
    public int colorNum_2;
    public float colorRed_2, colorGreen_2, colorBlue_2;

    /// <summary>Whether there is a sound.</summary>
    public bool isSpSe;

    /// <summary>Row of <see cref="CSoundSeResourceData"/> by which the sound is loaded.</summary>
    public int seId;

    /// <summary>The sound that is played.</summary>
    public string? sePath;

    public bool use;

    /// <summary>Whether it has had its turn in this round of the action.</summary>
    public bool played;

    public bool isUseLayer;
    public bool isUseLayer_2;

    public ActionEffectState FirstEffect
    {
        get => new()
        {
            effectId = effectId,
            attach = attach,
            pos = new(pos_x, pos_y, pos_z),
            rot = new(rot_x, rot_y, rot_z),
            startSize = startSize,
            animationSpeed = animationSpeed,
            isUseLayer = isUseLayer,
            layer = layer,
            colorUse = colorUse,
            colorNum = colorNum,
        };
        set
        {
            (effectId, attach) = (value.effectId, value.attach);
            (pos_x, pos_y, pos_z) = (value.pos.X, value.pos.Y, value.pos.Z);
            (rot_x, rot_y, rot_z) = (value.rot.X, value.rot.Y, value.rot.Z);
            (startSize, animationSpeed) = (value.startSize, value.animationSpeed);
            (isUseLayer, layer, colorUse, colorNum) = (value.isUseLayer, value.layer, value.colorUse, value.colorNum);
        }
    }

    public ActionEffectState SecondEffect
    {
        get => new()
        {
            effectId = effectId_2,
            attach = attach_2,
            pos = new(pos_x_2, pos_y_2, pos_z_2),
            rot = new(rot_x_2, rot_y_2, rot_z_2),
            startSize = startSize_2,
            animationSpeed = animationSpeed_2,
            isUseLayer = isUseLayer_2,
            layer = layer_2,
            colorUse = colorUse_2,
            colorNum = colorNum_2,
        };
        set
        {
            (effectId_2, attach_2) = (value.effectId, value.attach);
            (pos_x_2, pos_y_2, pos_z_2) = (value.pos.X, value.pos.Y, value.pos.Z);
            (rot_x_2, rot_y_2, rot_z_2) = (value.rot.X, value.rot.Y, value.rot.Z);
            (startSize_2, animationSpeed_2) = (value.startSize, value.animationSpeed);
            (isUseLayer_2, layer_2, colorUse_2, colorNum_2) = (value.isUseLayer, value.layer, value.colorUse, value.colorNum);
        }
    }
}
