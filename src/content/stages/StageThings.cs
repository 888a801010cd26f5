/*
 * Translates the words of a legend into ids and flags on a hex. The constructor maps the names of
 * models to ids of monsters, trees and chests; Put splits the words at commas, and PutOne tries
 * those maps, then mana, then fixed words, and last the obstacles. PutObstacle also serves for
 * planting round a board, and AddMonsters later collects the monsters that a filled hex can bring.
 * Unknown words end in a FormatException, to which the caller adds the line.
 */
using HEX_CATEGORY = Quorel.StageHexParameter.HEX_CATEGORY;

namespace Quorel.Content;

/// <summary>
/// What can stand on a hex, by the words of a legend: the names of models, and a few words for what has none. Several things
/// on one hex stand between commas; "40%" behind a chest or mana tells how likely it is there.
/// </summary>
internal sealed class StageThings
{
    private readonly StageTables tables;
    private readonly Dictionary<string, int> monsters, trees, boxes;

    public StageThings(StageTables tables)
    {
        // Has to be set first, as Names reads the models' paths through it.
        this.tables = tables;
        monsters = Names(tables.Rows<CMonsterData.SMonsterData>(), static m => m.mModelResourceId, "models/monsters/");
        trees = Names(tables.Rows<CFieldTreeData.SFieldTreeData>(), static t => t.mModelResourceId, "models/plants/");
        boxes = Names(tables.Rows<CFieldTreasureBoxData.SFieldTreasureBoxData>(), static b => b.mResourceId, "models/field/");
    }

    /// <summary>
    /// Searches the map backwards. A monster without an entry, for instance because an earlier row
    /// has the same model, is called by its number.
    /// </summary>
    public string NameOfMonster(int id) => monsters.FirstOrDefault(m => m.Value == id).Key ?? $"monster {id}";

    /// <exception cref="FormatException">There is no such ground.</exception>
    public int Ground(string name)
    {
        foreach (var (id, ground) in tables.Rows<CFieldBgResourceData.SFieldBgResourceData>())
        {
            if (ground.mResourcePath == "models/field/ground-" + name) return id;
        }
        throw new FormatException($"there is no ground \"{name}\"");
    }

    /// <summary>Puts on a hex what the words tell.</summary>
    /// <exception cref="FormatException">Says which words mean nothing.</exception>
    public void Put(string words, StageHexData hex, int ground)
    {
        foreach (string part in words.Split(',', StringSplitOptions.TrimEntries))
        {
            string thing = part;
            int chance = 100;
            // "chest 40%" becomes "chest" with a chance of 40. If no whole number stands before
            // the sign, the part stays one name with a chance of 100.
            if (part.EndsWith('%') && part.LastIndexOf(' ') is > 0 and var gap && int.TryParse(part[(gap + 1)..^1], out int percent))
                (thing, chance) = (part[..gap], percent);
            // A number out of range is drawn to the nearest limit, so 150% counts as 100.
            PutOne(thing, Math.Clamp(chance, 0, 100), hex, ground);
        }
    }

    /// <summary>Puts something in the way: nobody can enter the hex.</summary>
    /// <exception cref="FormatException">There is nothing of this name.</exception>
    public void PutObstacle(string name, StageHexData hex, int ground)
    {
        int id = Obstacle(name, ground) ?? throw new FormatException($"there is no \"{name}\"");
        hex.mHexParam.mEnabled = false;
        // Id 1204503 has model 45 and season 3. The 12 in front is what Obstacle compares with the
        // ground.
        int model = id / 100 % 1000, season = id % 100;
        if (!hex.mFlagObstacle1)
            (hex.mFlagObstacle1, hex.mObstacleId1, hex.mObstacleModelId1, hex.mObstacleSeasonId1) = (true, id, model, season);
        else if (!hex.mFlagObstacle2)
            (hex.mFlagObstacle2, hex.mObstacleId2, hex.mObstacleModelId2, hex.mObstacleSeasonId2) = (true, id, model, season);
        else (hex.mFlagObstacle3, hex.mObstacleId3, hex.mObstacleModelId3, hex.mObstacleSeasonId3) = (true, id, model, season);
    }

    /// <summary>A hex's monster and all that may come of it or of a box, a tree or a hole there.</summary>
    public void AddMonsters(StageHexData hex, ICollection<int> all)
    {
        if (hex.mEnemyId >= 0) AddMonster(hex.mEnemyId, all);
        // The index holds because PutOne sets this flag together with a tree id from the same
        // table.
        if (hex.mTreeIsMonster) AddMonster(tables.Rows<CFieldTreeData.SFieldTreeData>()[hex.mTreeId].mTrapMonsterId, all);
        if (hex.mTreasureBoxId >= 0
            && tables.Rows<CFieldTreasureBoxData.SFieldTreasureBoxData>()[hex.mTreasureBoxId] is { mIsTrap: true } box)
        {
            foreach (int id in (ReadOnlySpan<int>)[box.mTreasureMonsterId1, box.mTreasureMonsterId2, box.mTreasureMonsterId3,
                box.mTreasureMonsterId4, box.mTreasureMonsterId5, box.mTreasureMonsterId6]) AddMonster(id, all);
        }
    }

    private void AddMonster(int id, ICollection<int> all)
    {
        // Since a monster is listed before its offspring are followed, monsters that bring forth
        // each other don't recurse for ever. Ids without a row, such as those for no monster, end
        // here too.
        if (all.Contains(id) || !tables.Rows<CMonsterData.SMonsterData>().TryGetValue(id, out var monster)) return;
        all.Add(id);
        AddMonster(monster.mDivisionMonsterId1, all);
        AddMonster(monster.mDivisionMonsterId2, all);
        // Only a hole has a brood; the others are done after what they split into.
        if (!monster.mIsMonsterHole) return;
        if (!tables.Rows<CMonsterGenerateData.SMonsterGenerateData>().TryGetValue(monster.mMonsterGenerateId, out var brood)) return;
        foreach (int young in (ReadOnlySpan<int>)[brood.mMonsterId1, brood.mMonsterId2, brood.mMonsterId3, brood.mMonsterId4,
            brood.mMonsterId5, brood.mMonsterId6, brood.mMonsterId7]) AddMonster(young, all);
    }

    private void PutOne(string thing, int chance, StageHexData hex, int ground)
    {
        const string disguised = "disguised ";
        var about = hex.mHexParam;
        // The first match decides, so a name shared by a monster and a tree means the monster. If
        // a hex holds several things, the category is that of the last one that sets it.
        if (monsters.TryGetValue(thing, out int id))
        {
            // The same split serves monsters and trees: id 12003 is model 12 and sub id 3.
            about.mCategory = HEX_CATEGORY.ENEMY;
            (hex.mEnemyId, hex.mEnemyModelId, hex.mEnemySubId) = (id, id / 1000, id % 1000);
        }
        else if (trees.TryGetValue(thing.Replace(disguised, ""), out id))
        {
            about.mCategory = HEX_CATEGORY.TREE;
            (hex.mTreeId, hex.mTreeModelId, hex.mTreeSubId) = (id, id / 1000, id % 1000);
            // The lookup above ignores the prefix, so "disguised oak" finds the tree "oak", and
            // the prefix is only read here.
            hex.mTreeIsMonster = thing.StartsWith(disguised, StringComparison.Ordinal);
            // A disguise needs a monster, for AddMonsters takes the trap's id from this row and
            // would otherwise list nothing.
            if (hex.mTreeIsMonster && tables.Rows<CFieldTreeData.SFieldTreeData>()[id].mTrapMonsterId < 0)
                throw new FormatException($"no monster hides in a {thing[disguised.Length..]}");
        }
        else if (boxes.TryGetValue(thing, out id))
        {
            // Chests and mana keep the chance; for other things a percentage has no effect.
            about.mCategory = HEX_CATEGORY.TREASURE_BOX;
            (hex.mTreasureBoxId, hex.mTreasureBoxProb) = (id, chance);
        }
        else if (thing.StartsWith("mana ", StringComparison.Ordinal) && int.TryParse(thing[5..], out id)
            && tables.Rows<CFieldManaPointData.SFieldManaPointData>().ContainsKey(id))
        {
            (hex.mFlagManaPoint, hex.mManaPointId, hex.mManaPointProb) = (true, id, chance);
        }
        else if (!PutWord(thing, about))
        {
            // Last, because it throws if the name is unknown here too.
            PutObstacle(thing, hex, ground);
        }
    }

    private static bool PutWord(string word, StageHexParameter about)
    {
        // The assignments yield true, so a case sets its flag and reports the word as known in one
        // step. "plain" is known but changes nothing, and false sends the caller on to the
        // obstacles.
        switch (word)
        {
            case "plain": return true;
            case "sand": return about.mIsAnother = true;
            case "start": return about.mIsStart = true;
            case "next": return about.mIsAdvance = true;
            case "goal": return about.mIsClear = true;
            case "treasure": return about.mIsMinigame01T = true;
            case "no die": return about.mIsMinigame01D = true;
            case "poison": about.mCategory = HEX_CATEGORY.POISON; return true;
            case "embers": about.mCategory = HEX_CATEGORY.BURN; return true;
            default: return false;
        }
    }

    /// <summary>Rather one made for the ground, but any will do.</summary>
    private int? Obstacle(string name, int ground)
    {
        int? found = null;
        foreach (var (id, obstacle) in tables.Rows<CFieldObstacleResourceData.SFieldObstacleResourceData>())
        {
            if (!obstacle.mResourcePath!.EndsWith("/" + name, StringComparison.Ordinal)) continue;
            // Ground 12003 prefers obstacles with ids from 1200000 to 1299999, as both divisions
            // give 12.
            if (id / 100000 == ground / 1000) return id;
            // Keeps the first match for another ground, in case none for this ground follows.
            found ??= id;
        }
        return found;
    }

    /// <summary>The keys of rows by the paths of their models, which all begin alike.</summary>
    private Dictionary<string, int> Names<T>(IReadOnlyDictionary<int, T> rows, Func<T, int> model, string folder)
    {
        var names = new Dictionary<string, int>();
        foreach (var (id, row) in rows)
        {
            var models = tables.Rows<CCommonModelResourceData.SCommonModelResourceData>();
            // A missing model gives a default row without a path, and the empty text then fails
            // the test of the folder.
            string path = models.GetValueOrDefault(model(row)).mResourcePath ?? "";
            // Of rows that share a model the first keeps the name, so the order of the table
            // decides which id a legend's word means.
            if (path.StartsWith(folder, StringComparison.Ordinal)) names.TryAdd(path[folder.Length..], id);
        }
        return names;
    }
}
