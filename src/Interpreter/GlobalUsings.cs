// The steps of the module, beside our instructions that are made of them.
global using Step = Mono.Cecil.Cil.Instruction;
global using StepCode = Mono.Cecil.Cil.Code;
