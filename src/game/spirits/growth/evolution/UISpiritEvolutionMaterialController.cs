/*
 * Shows what the evolution of one spirit costs in items, or a hint instead when there is nothing
 * to evolve. The rows are made once in Initialize and filled or hidden by each SetStatus, and
 * IsEnableToEvolution asks the rows for their verdict.
 */
namespace Quorel;

/// <summary>What a spirit's evolution takes.</summary>
[Child("Text_Title", Text = CCommonUiText.COMMON_UI_TEXT.UI_TEXT_SPIRIT_EVOLUTION_MATERIAL)]
public sealed class UISpiritEvolutionMaterialController : UIWindowController
{
    [Child("Text_Hint")] private readonly SceneObject mHint = null!;
    [Child("Grid")] private readonly SceneObject mGrid = null!;
    private readonly List<UISpiritEvolutionMaterialContentController> mListEvolutionMaterialController = [];

    public override void Initialize()
    {
        base.Initialize();
        // SetStatus reaches the rows by the index of the material, so there must be at least as
        // many rows as a spirit has materials.
        for (int i = 0; i < DefineSpirit.SPIRIT_EVOLUTION_MATERIAL_MAX; i++)
        {
            mListEvolutionMaterialController.Add(UIManager.MakeRow<UISpiritEvolutionMaterialContentController>(
                UISpiritEvolutionMaterialContentController.Template, mGrid, $"UI_Button_EvolutionItem_{i:00}"));
        }
    }

    public void SetStatus(PlayerSpiritParameter spirit_param)
    {
        int id = spirit_param.mSpiritId;
        var spirit = id < 0 ? default : CSpiritData.GetData(id);
        // An id below 0 means that no spirit is chosen, which is allowed and only brings up the
        // hint. A chosen spirit whose next form is below 1 has nowhere to go and is logged as an
        // error as well.
        bool canEvolve = id >= 0 && spirit.mEvoAfterSpiritId >= 1;
        if (id >= 0 && !canEvolve) SystemLog.OutputLogError("進化先をもたない精霊を進化させようとしています.");
        mHint.IsActive = !canEvolve;
        var materials = spirit.EvolutionMaterials;
        for (int i = 0; i < materials.Length; i++)
        {
            var slot = mListEvolutionMaterialController[i];
            if (canEvolve) slot.SetStatus(materials[i].Item, materials[i].Number);
            else slot.Object.IsActive = false;
        }
    }

    /// <summary>Whether the player has enough of everything.</summary>
    public bool IsEnableToEvolution() => mListEvolutionMaterialController.TrueForAll(static m => m.IsEnable);
}
