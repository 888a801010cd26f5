namespace Quorel;

/// <summary>The column holds names of icons in the atlas that most lists and buttons share.</summary>
public sealed class EtcIconAttribute() : SpriteOfAttribute("UI/Atlas/UI_Icon_Etc_Atlas");
