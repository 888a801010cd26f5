/*
 * Turns the field lists below into a reader: each constant names the fields of one record in the
 * order of their bytes, and Fill sets them by reflection. Both public methods pass ReadFields to
 * Read, which makes damage a logged error and a null result. ReadFields takes the head and the
 * counts first, then the entries list by list. Nothing in the file marks where a field begins, so
 * one wrong name, place or type shifts all that follows.
 */
namespace Quorel;

/// <summary>
/// The older form of action files: a head with the numbers of all entries, then the entries, field by field as listed here.
/// Fields that it lacks keep their first values.
/// </summary>
public sealed partial class ActionDataSaveManager
{
    private const string Head = "version nationId type modelId actionLength time isLoop";
    private const string HeadAfterCounts = "name animationLength isEndTimeIdentity cancellationTime isCancellationTimeIdentity camAnimPath";
    private const string HeadAfterCameraId = "camAnimUse camAnimPlayed camEndTime";

    private const string Clip = "targetTime path id flag use played isLoop endTime";

    private const string Effect =
        "targetTime path id flag use played pos_x pos_y pos_z rot_x rot_y rot_z startSize animationSpeed isFollowParent layer"
        + " colorUse colorNum colorRed colorGreen colorBlue isMyself endTime isUseLayer isRandom randomGroup isRandomDraw";

    private const string Sound = "targetTime id flag use played endTime isRandom randomGroup isRandomPlay";

    /// <summary>
    /// Shared by hits, statuses and unique effects: a change here changes the layout of all three.
    /// </summary>
    private const string Slots =
        "isSpEffect effectPath effectId attach pos_x pos_y pos_z rot_x rot_y rot_z startSize animationSpeed layer"
        + " colorUse colorNum colorRed colorGreen colorBlue"
        + " isSpEffect_2 effectPath_2 effectId_2 attach_2 pos_x_2 pos_y_2 pos_z_2 rot_x_2 rot_y_2 rot_z_2 startSize_2"
        + " animationSpeed_2 layer_2 colorUse_2 colorNum_2 colorRed_2 colorGreen_2 colorBlue_2";

    private const string Hit =
        $"targetTime attribute {Slots} isSpSe seId isDamageMotion isAddStatus use played isHideEffect isUseLayer isUseLayer_2";

    private const string Status = $"targetTime statusID {Slots} isSpSe seId use played isHideEffect isUseLayer isUseLayer_2";

    /// <summary>
    /// An entry has 23 numbers of four bytes and 7 flags of one, 99 bytes in all; the form with
    /// isReturnOriginalPosition has 100.
    /// </summary>
    private const string Camera =
        "targetTime endTime flag pos_x pos_y pos_z rot_x rot_y rot_z AttenuationPos AttenuationRot"
        + " fovTargetTime fov fovApproach fovKeep fovReturn coordinateTargetTime coordinatePos_x coordinatePos_y coordinatePos_z"
        + " coordinateApproach coordinateKeep coordinateReturn isOwnFocus use fovUse coordinateUse"
        + " played playedFov playedCoordinate";

    private const string Pace = "targetTime endTime flag timeScale use played";

    private const string Unique = $"targetTime targetType {Slots} isSpSe sePath seId use played isUseLayer isUseLayer_2";

    /// <summary>Reads a file that an editing tool has written.</summary>
    /// <returns>The action; none when the file is damaged.</returns>
    public ActionTimeData? ActionLoadFuncBinaryStream(string filePath) =>
        Read(filePath, File.ReadAllBytes(filePath), static (ref bytes) => ReadFields(ref bytes, Camera + " isReturnOriginalPosition"));

    /// <summary>Reads a file that was packed for the game: its camera entries are a flag shorter.</summary>
    /// <inheritdoc cref="ActionLoadFuncBinaryStream(string)"/>
    public ActionTimeData? ActionLoadFuncBinaryStream(TextAsset asset) =>
        Read(asset.Name, asset.Bytes, static (ref bytes) => ReadFields(ref bytes, Camera));

    private static ActionTimeData ReadFields(ref ActionBytes bytes, string camera)
    {
        var action = new ActionTimeData();
        Fill(action, Head, ref bytes);
        // The place of a count decides which list it belongs to, so the indices used below must
        // keep the file's order.
        Span<short> counts = stackalloc short[8];
        foreach (ref short count in counts) count = bytes.Short();
        Fill(action, HeadAfterCounts, ref bytes);
        // Stands in two bytes, for which Fill has no case; that is why the head is split around
        // it.
        action.camAnimId = bytes.Short();
        Fill(action, HeadAfterCameraId, ref bytes);

        FillList(counts[0], action.animationDataAdd, action.animationData, Clip, ref bytes);
        FillList(counts[1], action.effectDataAdd, action.effectFileData, Effect, ref bytes);
        FillList(counts[2], action.seDataAdd, action.seFileData, Sound, ref bytes);
        FillList(counts[3], action.collisionDataAdd, action.collisionData, Hit, ref bytes);
        FillList(counts[4], action.addStatusDataAdd, action.addStatusData, Status, ref bytes);
        // Takes the parameter, not the constant Camera, since the two kinds of file differ here.
        // Without the last flag isReturnOriginalPosition stays true.
        FillList(counts[5], action.cameraDataAdd, action.cameraData, camera, ref bytes);
        FillList(counts[6], action.timeControllDataAdd, action.timeControllData, Pace, ref bytes);
        FillList(counts[7], action.uniqueEffectDataAdd, action.uniqueEffectData, Unique, ref bytes);
        return action;
    }

    /// <summary>
    /// Entries must be classes: Fill gets them as objects, and a struct would be filled as a boxed
    /// copy. A count of 0 or less adds nothing.
    /// </summary>
    private static void FillList<T>(int count, Action add, List<T> list, string fields, ref ActionBytes bytes) where T : class
    {
        for (int i = 0; i < count; i++)
        {
            // Has to append one entry to this same list, empty at the start, so that list[i] is
            // the new one.
            add();
            Fill(list[i], fields, ref bytes);
        }
    }

    private static void Fill(object record, string fields, ref ActionBytes bytes)
    {
        // Names are parted by exactly one space, so a constant joined from pieces needs the space
        // at the start of each further piece.
        foreach (string name in fields.Split(' '))
        {
            // Finds public fields only, inherited ones too, by exact spelling; renaming a field in
            // a record means renaming it in the lists above.
            var field = record.GetType().GetField(name)!;
            // The field's declared type sets how much is read: four bytes for an int or float, one
            // for a bool, otherwise a text behind its length.
            field.SetValue(record, Type.GetTypeCode(field.FieldType) switch
            {
                TypeCode.Int32 => bytes.Int(),
                TypeCode.Single => bytes.Float(),
                TypeCode.Boolean => bytes.Flag(),
                _ => (object)bytes.String(),
            });
        }
    }
}
