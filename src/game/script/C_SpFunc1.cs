/*
 * Turns a text table into an array of function descriptions that is looked up by number. When the
 * class's static state is set up, ReadTable fills special_function once: it walks Table line by
 * line, passes over headings and blanks, and stores a row at the index that its own number names.
 * Nothing is invoked here; a command's name and its sentence stay plain strings, and only the
 * number and the argument count become values. The order of rows is therefore free, but a number
 * must stay with its function, since it is both the index and the eFUNC1 value.
 */
namespace Quorel;

/// <summary>
/// The special functions through which scripts reach the game: number, how many values it takes from the stack, the command
/// of <see cref="C_Command"/> that carries it out, and how plays say it. In braces stands what a line must tell, behind commas
/// what it may tell, each with what holds if it doesn't; all in the order of the command's arguments, where {place},
/// {angles} and {tint} are three and {spot} is two. An arrow leads to what it gives. A new command needs nothing but its
/// method in C_Command.
/// </summary>
public static class C_SpFunc1
{
    /// <summary>
    /// Spaces part number, count, command and sentence, so the first three can't contain any, while
    /// the sentence can. The count must be the sum of what the sentence names. Row 35 has {who} for
    /// 1, {place} for 3, then heading, motion and shown: 7. Row 158 has {line} for 1, {tint} for 3
    /// and four defaults: 8. What follows an arrow isn't counted, so row 3 says 1. Argument order
    /// differs even between near twins: row 39 ends with turn, while row 40 has it before motion.
    /// </summary>
    private const string Table =
        """
        # Small ones
          1 1 _debug_str                        note {text}
          2 1 _debug_value                      note number {number}
          3 1 _random                           random {number} -> number
         13 0 _time_get_localtime               time of day -> number

        # Waits
         17 1 _wait_ticks                       wait {time}
         63 0 _resource_wait_loading            wait for loading
         67 0 _wait_ui_close                    wait for windows
         68 1 _wait_character_task              wait for {who}
         69 0 _wait_all_character_task          wait for everybody
         70 0 _wait_camera_job                  wait for camera
        151 0 _wait_bg                          wait for background
        153 1 _wait_character_animation         wait for motion of {who}
        175 1 _wait_effect_task                 wait for effect {number}
        176 0 _wait_all_effect_task             wait for effects

        # What has to be loaded before it can be shown or heard
         64 1 _resource_load_character          load {who}
         65 1 _resource_load_sound              load sound {sound}
         66 1 _resource_load_effect             load effect {effect}
        221 1 _bgm_load                         load music {music}

        # The quest whose event plays, and others
          4 0 _general_get_triggerid            villager -> who
          5 0 _general_get_offererid            quest giver -> who
          6 1 _general_get_rewardid             reward {number} -> number
          7 1 _general_get_rewardnum            count of reward {number} -> number
          8 0 _general_get_objectivenameid      objective -> number
          9 0 _general_get_objectivenum         count of objective -> number
         10 0 _general_get_destinationnameid    destination -> number
         11 0 _general_get_guaranteenum         reward money -> number
         18 1 _quest_get_selected               memory of quest {quest} -> number
         31 1 _data_set                         remember {number}
         71 0 _getscenarioprogression           story progress -> number
         72 0 _getquestid                       quest number -> number
         73 1 _getquestprogress                 progress of quest {quest} -> number
         74 1 _getqueststatus                   status of quest {quest} -> status
        164 1 _general_get_rewardcategory       kind of reward {number} -> thing

        # What the player has, villagers' requests, friendship
        180 0 _get_lovelity_behavior_id         joy of present -> behaviour
        181 0 _get_return_item_id               return gift -> item
        182 1 _get_player_item_num              count of item {item} -> number
        183 2 _get_player_layout_object_num     count of furniture {furniture} in colour {number} -> number
        184 0 _request_get_id                   request -> request
        185 1 _request_get_need_num             count of need of {request} -> number
        186 1 _request_get_need_id              need of {request} -> number
        187 1 _request_get_need_category        kind of need of {request} -> thing
        188 1 _get_lovelity_rank_thistime_id    new friendship of {who} -> friendship
        189 1 _request_complete                 complete {request}
        190 1 _request_get_need_layout_color    colour of need of {request} -> number
        191 1 _request_get_reward_num           count of reward of {request} -> number
        196 0 _get_return_item_num              count of return gift -> number
        197 1 _request_get_reward_id            reward of {request} -> number
        198 1 _request_get_reward_category      kind of reward of {request} -> thing
        199 2 _get_lovelity_reward_id           reward of {who} at {friendship} -> number
        200 2 _get_lovelity_reward_category     kind of reward of {who} at {friendship} -> thing
        201 2 _get_lovelity_reward_num          count of reward of {who} at {friendship} -> number
        220 2 _get_layout_color_normal          furniture {furniture} is plain in colour {number} -> flag

        # Windows
         29 0 _ui_get_number                    open windows -> number
         83 0 _showquestorderui                 offer quest
         84 0 _showquestcompleteui              report quest
        127 0 _showquestorderproductionui       announce quest
        128 0 _showquestcompleteproductionui    celebrate quest
        132 3 _showobtainwindowui               obtain {thing} {number} times {number}
        137 0 _getselectquestorder              answer to offer -> offered
        138 0 _getselectquestcomplete           answer to report -> reported
        156 5 _setfilter                        tint screen {tint}, alpha 50, time 1
        157 1 _stopfilter                       clear screen, time 1
        173 0 _show_name_input_ui               ask for name
        174 0 _show_townname_input_ui           ask for name of town
        193 1 _show_carpenter_map_ui            build house for {who}
        209 0 _show_realestate_ui               show free houses
        210 1 _get_carpenter_house_anchor       house of {who} -> site
        224 1 _showrequestcompleteui            celebrate {request}
        225 5 _show_dialog_item_comsume         ask for {request} to give {thing} {number} from {number} to {number}
        226 1 _show_running_quest_status        show quests of {who}

        # Messages and choices
         12 0 _general_do_default               villagers go on
         25 3 _ui_talk2                         say {line} as {who}, side left
         26 1 _ui_message                       tell {line}
         27 0 _ui_yesno                         ask yes or no
         28 5 _ui_selector                      ask {number} of {line} {line} {line} {line}
         30 0 _ui_get_select                    answer -> number
         89 2 _getmessageid                     small talk of {who}, number 0 -> line
        105 1 _showmessage                      say {line}
        158 8 ui_fullscreen_message             show title {line} in {tint}, style 0, time 1, auto yes, delay 2
        178 1 _ui_talk_left_with_button         chat {line}
        192 2 _get_request_message_id           request line of {who} for {status} -> line
        194 3 _get_lovelity_behavior_message_id present line of {who} for {behaviour} {part} -> line
        195 2 _get_lovelity_rank_message_id     friendship line of {who} at {friendship} -> line
        211 2 _get_introduce_message_id         house line of {who} at {number} -> line
        227 0 _ui_message_friend                say greeting of friend

        # Who is on stage, and where
         32 1 _character_create                 create {who} -> actor
         33 1 _character_get_myid               number of {who} -> who
         34 1 _character_get_handle             actor of {who} -> actor
         35 7 _character_put                    {who} stands at {place}, heading 0, motion idle_01, shown yes
         49 2 _character_display                {who} visible {flag} -> flag
         51 1 _character_release                remove {who}
         75 3 _fadecharacter                    {who} fades to {percent}, time 1
         90 1 _getcharacterpositionx            x of {who} -> length
         91 1 _getcharacterpositiony            y of {who} -> length
         92 1 _getcharacterpositionz            z of {who} -> length
         93 2 _getcharacternodepositionx        x of {who} at {node} -> length
         94 2 _getcharacternodepositiony        y of {who} at {node} -> length
         95 2 _getcharacternodepositionz        z of {who} at {node} -> length
         96 1 _getcharacterrotationx            pitch of {who} -> heading
         97 1 _getcharacterrotationy            heading of {who} -> heading
         98 1 _getcharacterrotationz            roll of {who} -> heading
        163 1 _character_get_followerid         follower {number} -> who
        202 0 _get_orge_position_x              x of ogre -> length
        203 0 _get_orge_position_y              y of ogre -> length
        204 0 _get_orge_position_z              z of ogre -> length

        # Walking and turning: speeds in units a second, rates in degrees a second
         36 7 _character_move                   {who} walks towards {who} for {length}, turn 0, motion walk, speed 1, delay 0
         37 7 _character_move_location          {who} walks to {place}, motion walk, speed 1, delay 0
         38 7 _character_move_relative          {who} walks by {place}, motion walk, speed 1, delay 0
         39 7 _character_move_direction         {who} walks at {heading} for {length}, motion walk, speed 1, delay 0, turn 0
         40 7 _character_move_orientation       {who} steps at {heading} for {length}, turn 0, motion walk, speed 1, delay 0
         42 5 _character_turn_to                {who} turns to {who}, rate 360, way nearest, delay 0
         43 4 _character_turn_angle             {who} turns by {heading}, rate 360, delay 0
         44 5 _character_turn_direction         {who} faces {heading}, rate 360, way nearest, delay 0
         76 5 _turncharacter_position           {who} looks at {spot}, rate 360, delay 0
         77 5 _movecharacter_distance           {who} walks on for {length}, motion walk, speed 1, delay 0
        143 8 _character_move_circle            {who} circles {place}, rate 90, heading 360, motion walk, turn 0
        144 2 _character_stop_move_circle       {who} stops circling at {heading}
        177 6 _rotate_character                 {who} tilts to {angles}, rate 90, seconds 0
        179 6 _rotate_character_attime          {who} tilts to {angles} in {time}, seconds 0

        # Motions and moods
         41 3 _character_action                 {who} plays {motion}, delay 0
         45 1 _character_pause                  {who} freezes
         46 1 _character_continue               {who} goes on
         47 1 _character_stop                   {who} skips
         48 1 _character_clear                  {who} stops
         50 1 _character_get_tasknumber         tasks of {who} -> number
        134 1 _getcurrent_character_action      motion of {who} -> motion
        145 2 _character_queued_action          {who} then plays {motion}
        155 1 _character_stop_towncharacter_controller {who} listens
        168 2 _character_set_shadow_active      {who} with shadow {flag}
        170 4 _character_shake                  {who} shakes {sense} by {length}, time 1
        172 2 _character_stop_shake             {who} stops shaking, time 0.5
        213 0 _ogre_apper_animation             ogre appears
        214 0 _ogre_change_land_animation       ogre changes land
        222 0 _sanctuary_character_talk_start   keeper talks
        223 0 _sanctuary_character_talk_end     keeper falls silent

        # The same for one of several who share a name
        106 7 _character_put_forhandle          actor {actor} stands at {place}, heading 0, motion idle_01, shown yes
        107 7 _character_move_forhandle         actor {actor} walks towards {who} for {length}, turn 0, motion walk, speed 1, delay 0
        108 8 _character_move_location_forhandle actor {actor} walks to {place}, turn 0, motion walk, speed 1, delay 0
        109 8 _character_move_relative_forhandle actor {actor} walks by {place}, turn 0, motion walk, speed 1, delay 0
        110 7 _character_move_direction_forhandle actor {actor} walks at {heading} for {length}, turn 0, motion walk, speed 1, delay 0
        111 7 _character_move_orientation_forhandle actor {actor} steps at {heading} for {length}, turn 0, motion walk, speed 1, delay 0
        112 3 _character_action_forhandle       actor {actor} plays {motion}, delay 0
        113 5 _character_turn_to_forhandle      actor {actor} turns to {who}, rate 360, way nearest, delay 0
        114 4 _character_turn_angle_forhandle   actor {actor} heads for {heading}, rate 360, delay 0
        115 5 _character_turn_direction_forhandle actor {actor} faces {heading}, rate 360, way nearest, delay 0
        116 1 _character_pause_forhandle        actor {actor} freezes
        117 1 _character_continue_forhandle     actor {actor} goes on
        118 1 _character_stop_forhandle         actor {actor} skips
        119 1 _character_clear_forhandle        actor {actor} stops
        120 2 _character_display_forhandle      actor {actor} visible {number} -> number
        121 1 _character_get_tasknumber_forhandle tasks of actor {actor} -> number
        122 1 _character_release_forhandle      remove actor {actor}
        123 1 _camera_link_forhandle            camera follows actor of {who}
        124 3 _camera_look_forhandle            camera looks at actor {actor} in {time}, curve ease_inout
        125 2 _effect_show_on_forhandle         effect {effect} on actor {actor} -> number
        126 1 _wait_character_task_forhandle    wait for actor {actor}

        # Camera
         52 0 _camera_fix                       camera stays
         53 1 _camera_link                      camera follows {who}
         54 3 _camera_look                      camera looks at {who}, speed 1, curve ease_inout
         55 3 _camera_zoom                      camera zooms to {zoom}, speed 1, curve ease_inout
         56 5 _camera_move                      camera moves by {place}, speed 1, curve ease_inout
         57 3 _camera_shake                     camera shakes {sense} by {length}, time 1
         58 0 _camera_get_link                  followed character -> who
         59 0 _camera_get_job                   camera is moving -> flag
         78 5 _movecamera_position              camera moves to {place}, speed 1, curve ease_inout
         79 5 _rotatecamera                     camera turns to {angles}, speed 30, curve ease_inout
         80 3 _setcameraposition                camera stands at {place}
         81 3 _setcamerarotation                camera faces {angles}
         82 2 _resetcamera                      camera goes back, speed 1, curve ease_inout
         99 0 _getcamerapositionx               x of camera -> length
        100 0 _getcamerapositiony               y of camera -> length
        101 0 _getcamerapositionz               z of camera -> length
        102 0 _getcamerarotationx               pitch of camera -> heading
        103 0 _getcamerarotationy               heading of camera -> heading
        104 0 _getcamerarotationz               roll of camera -> heading
        129 3 _camera_look_attime               camera looks at {who} in {time}, curve ease_inout
        130 3 _camera_zoom_attime               camera zooms to {zoom} in {time}, curve ease_inout
        131 5 _camera_move_attime               camera moves by {place} in {time}, curve ease_inout
        133 5 _movecamera_position_attime       camera moves to {place} in {time}, curve ease_inout
        135 9 _camera_move_rotate_zoom          camera moves to {place} {angles} {zoom} in {time}, curve ease_inout
        136 5 _rotatecamera_attime              camera turns to {angles} in {time}, curve ease_inout
        139 3 _camera_mytown_look               town camera looks at {who}, speed 1, curve ease_inout
        140 3 _camera_mytown_look_attime        town camera looks at {who} in {time}, curve ease_inout
        141 6 _camera_mytown_move_zoom          town camera looks at {place} {zoom} in {time}, curve ease_inout
        142 4 _camera_mytown_target_zoom        town camera looks at {who} {zoom} in {time}, curve ease_inout
        150 5 _camera_look_position             camera looks at {place}, speed 1, curve ease_inout
        166 4 _camera_fluffy                    camera sways {sense} from {length} to {length}, time 1
        167 1 _camera_stop_fluffy               camera stops swaying, time 1
        171 1 _camera_stop_shake                camera stops shaking, time 0.5
        205 3 _get_camera_position_aftermove_x  x of camera for {place} -> length
        206 3 _get_camera_position_aftermove_y  y of camera for {place} -> length
        207 3 _get_camera_position_aftermove_z  z of camera for {place} -> length
        208 0 _get_camera_is_orthographic       camera is flat -> flag
        215 3 _camera_mytown_anchor_target      town camera looks at site {site}, speed 1, curve ease_inout
        219 3 _camera_mytown_anchor_target_attime town camera looks at site {site} in {time}, curve ease_inout

        # Effects: what plays has a number, which the line gives
         60 2 _effect_show_on                   effect {effect} on {who} -> number
         61 4 _effect_show_at                   effect {effect} at {place} -> number
         62 1 _effect_stop                      stop effect {number}
         85 1 _fadeouteffect                    fade effect {number}
         86 6 _effect_move_to_position          move effect {number} to {place}, speed 1, delay 0
         87 1 _fadeouteffectid                  fade first {effect}
         88 6 _effect_move_id_position          move first {effect} to {place}, speed 1, delay 0
        149 1 _effect_show_screen               effect {effect} on screen -> number
        152 2 _effect_set_scale                 size effect {number} to {percent}
        159 4 _effect_scaled_show_on            effect {effect} of {percent} on {who} at {node} -> number
        160 5 _effect_scaled_show_at            effect {effect} of {percent} at {place} -> number
        161 2 _effect_scaled_show_screen        effect {effect} of {percent} on screen -> number

        # Sounds: these have numbers too
         19 2 _bgm_fade                         music at {percent}, time 1
         20 1 _bgm_change                       music {music}
         21 1 _bgm_stop                         music pauses, time 1
         22 1 _bgm_continue                     music goes on, time 1
         23 1 _sound_play                       sound {sound} -> number
         24 1 _sound_abort                      stop sound {number}
        228 1 _sound_loop_play                  repeat sound {sound} -> number
        229 4 _sound_change_volume              fade sound {number} from {percent} to {percent}, time 1

        # The curtain, the background and what follows
         14 2 _scene_change_map                 background {map}, origin start_hex
         15 2 _scene_fade                       fade to {percent}, time 1
         16 0 _scene_get_bgmnumber              music of background -> music
        146 0 _scene_removeall_mytown_building  remove all buildings
        147 2 _scene_set_building               put up {building} {number}
        148 1 _scene_remove_building            take down {building}
        154 1 _get_dwarf_id                     waiting dwarf {number} -> who
        162 0 _get_dwarf_num                    waiting dwarves -> number
        165 1 _set_next_map_aferevent           go on to {map}
        169 3 _set_fade_color                   fade colour {tint}
        212 3 _set_building_buildingAnchor      put up {building} {number} on {site}
        216 1 _get_position_buildinganchor_x    x of site {site} -> length
        217 1 _get_position_buildinganchor_y    y of site {site} -> length
        218 1 _get_position_buildinganchor_z    z of site {site} -> length
        """;

    /// <summary>The functions by their numbers. The first is none.</summary>
    public static IReadOnlyList<T_SpFunc> special_function { get; } = ReadTable();

    /// <summary>
    /// Builds an entry from its row alone and compares nothing: not the count with the sentence,
    /// nor the name with the methods of C_Command, nor one row's number with another's. A changed
    /// row therefore has to be checked by hand against its method: _random has one parameter and
    /// row 3 says 1, _time_get_localtime has none and row 13 says 0. A malformed number does throw,
    /// and because this runs in a static initialiser, whoever reads special_function gets a
    /// TypeInitializationException, the first time and each time after.
    /// </summary>
    private static T_SpFunc[] ReadTable()
    {
        // One slot for each number from 0 to SPFUNC1_MAX - 1, so that a lookup is plain indexing
        // without a search. The table's numbers run from 1 to 229 with none left out, which means
        // that SPFUNC1_MAX must be at least 230. A new row 230 needs it to be at least 231, or the
        // assignment in the loop throws an IndexOutOfRangeException. A slot that no row names
        // keeps the default value of T_SpFunc, since the loop touches only the slots of rows.
        var functions = new T_SpFunc[(int)eFUNC1.SPFUNC1_MAX];
        // No row has the number 0, so this slot is filled by hand; otherwise it would hold the
        // default value of T_SpFunc instead of an entry with a count of 0 and empty strings. The
        // index is written as 0 and not taken from the enum, so SPFUNC1_NONE has to be 0 too if
        // index and code are to agree here as they do in the loop. A row numbered 0 would replace
        // this entry, because the loop runs afterwards.
        functions[0] = new T_SpFunc(eFUNC1.SPFUNC1_NONE, 0, "", "");
        // The raw string keeps line breaks as the source file has them, so with Windows line
        // endings a piece still ends in a carriage return, which the trimming below takes off.
        // Indentation doesn't matter either: the raw string drops what its closing quotes are
        // indented by, and the spaces that line up the numbers are skipped. A row must stay on one
        // line, because a line is read by itself: a sentence carried over would be dropped if it
        // had fewer than four words, and otherwise int.Parse would fail on its first word.
        foreach (string line in Table.Split('\n'))
        {
            // The limit of 4 keeps the sentence whole: number, count and command are cut off, and
            // the rest is the fourth cell with its inner spaces. RemoveEmptyEntries makes a run of
            // padding count as one gap, so columns can be lined up freely. Row 3 gives "3", "1",
            // "_random" and "random {number} -> number"; without the limit the last would be only
            // "random". TrimEntries is needed for a carriage return at the end, which isn't a
            // space and would otherwise stay in the sentence.
            string[] cells = line.Split(' ', 4, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // Both tests are needed, and the length comes first because a blank line gives no
            // cells, so cells[0] wouldn't exist. It also drops short headings: "# Waits" gives 2
            // cells, "# Small ones" 3. A longer heading, such as the one about what has to be
            // loaded, fills all 4 and is caught by its first cell. That works only with a space
            // after the sign: "#Sounds and what they do" would pass both tests and fail in
            // int.Parse. A row without a sentence has 3 cells, so it is skipped and its slot stays
            // at the default.
            if (cells.Length < 4 || cells[0] == "#") continue;
            // The number is read from the row and not counted, which lets rows be grouped by
            // subject: under Waits, 17 is followed by 63. Moving a row or putting one between
            // others thus leaves all numbers as they were. It is kept in a variable because it
            // serves twice below, as index and as enum value, and the two must agree. A word in
            // this place throws a FormatException; a negative number would be parsed, but then
            // fail as an index.
            int code = int.Parse(cells[0]);
            // The cast to eFUNC1 doesn't check that the enum has a member of that value; the
            // number only has to be below SPFUNC1_MAX. Row 135 becomes code 135, count 9,
            // _camera_move_rotate_zoom and its sentence, whose braces and defaults are left
            // unread. The name is copied letter for letter: ui_fullscreen_message in row 158 has
            // no underscore in front, unlike the other commands, and must keep that form to match
            // its method. If two rows have the same number, the lower one in the table replaces
            // the upper without an error.
            functions[code] = new T_SpFunc((eFUNC1)code, int.Parse(cells[1]), cells[2], cells[3]);
        }
        // From here on an entry's index equals its code, whatever the order of the rows:
        // special_function[63] is the wait for loading, though its row is the sixth. The length is
        // SPFUNC1_MAX and not the number of rows, so a loop over the list also meets the entry at
        // 0 and any slot that no row has filled. The property keeps this one array and doesn't
        // read the table again, so its readers share the same entries.
        return functions;
    }
}
