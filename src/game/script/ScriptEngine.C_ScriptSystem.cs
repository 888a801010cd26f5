namespace Quorel;

public sealed partial class ScriptEngine
{
    /// <summary>
    /// A script that plays: its stack, its variables, where it is and what it waits for. A special function that takes time
    /// sets a wait test; the script stops behind it until the test, asked once a frame from the next one on, says yes.
    /// </summary>
    public sealed partial class C_ScriptSystem(uint _stacksize)
    {
        /// <summary>More instructions than that without a wait are a loop without an end.</summary>
        private const int StepsOfUpdate = 1_000_000;

        /// <summary>The script has ended, or can't go on.</summary>
        public bool f_end;

        public bool f_continue_flag;
        public F_wait_callback? wait_callback;

        /// <summary>Seconds of the present update; 0 while the script starts.</summary>
        public float delta;

        public T_wcbp wcbp;

        private CompiledScript? script;
        private int startedFunctions;

        public delegate bool F_wait_callback();

        /// <summary>For the wait that needs to remember something.</summary>
        public struct T_wcbp
        {
            public float flt_frame;
        }

        /// <summary>Makes the script wait, behind the special function that calls this, until the test says yes.</summary>
        public void setWaitCallbackFunction(F_wait_callback _wait_callback)
        {
            f_continue_flag = true;
            wait_callback = _wait_callback;
        }

        internal bool Load(byte[]? script_data)
        {
            Clear();
            try
            {
                if (script_data is null or []) throw new ScriptException("there is none");
                script = new CompiledScript(script_data);
                f_end = false;
                return true;
            }
            catch (ScriptException fault)
            {
                SystemLog.OutputLogError($"The script can't be played: {fault.Message}.");
                return false;
            }
        }

        internal void Start()
        {
            delta = 0;
            startedFunctions = 0;
            _function_parse();
        }

        internal void Update(float dt)
        {
            if (!f_continue_flag) return;
            delta = dt;
            _function_parse();
        }

        internal void Clear()
        {
            script = null;
            level = -1;
            f_continue_flag = false;
            wait_callback = null;
            f_end = true;
        }

        /// <summary>Goes on until the next wait or the end. Whatever goes wrong ends the script and sets the player free.</summary>
        private void _function_parse()
        {
            try
            {
                if (f_continue_flag)
                {
                    if (wait_callback is not null && !wait_callback()) return;
                    wait_callback = null;
                    f_continue_flag = false;
                }
                for (int steps = 0; level >= 0 || EnterNext(); steps++)
                {
                    if (steps == StepsOfUpdate) throw new ScriptException("it goes on and on without a wait");
                    VCPU_PROCESS();
                    if (f_continue_flag) return;
                }
            }
            catch (Exception fault) when (fault is not OutOfMemoryException)
            {
                string what = fault is ScriptException or ArithmeticException ? fault.Message : fault.ToString();
                SystemLog.OutputLogError($"The script {script?.Name} breaks off{PlaceOfFault()}: {what}");
            }
            Clear();
        }

        /// <summary>Enters the next function that runs by itself when a script starts.</summary>
        private bool EnterNext()
        {
            while (startedFunctions < script?.Functions.Length)
            {
                var function = script.Functions[startedFunctions++];
                if (function.type != FType.FUNCT_INIT) continue;
                stack_idx = 0;
                Enter(function, 0);
                return true;
            }
            return false;
        }

        /// <summary>The file of the function, and the line in it that the compiler has noted last before the place.</summary>
        private string PlaceOfFault()
        {
            if (script is null || level < 0) return "";
            var function = frames[level].Function;
            int line = 0;
            for (int at = function.codetop; at <= place && at <= script.End - T_ScriptVCODE.LongSize;)
            {
                var code = script.Read(at);
                if (code.op == VPCODE.VPCPU_LABEL) line = code.data0;
                at += code.Size;
            }
            return line > 0 ? $" at {function.name}:{line}" : $" at byte {place}";
        }
    }
}
